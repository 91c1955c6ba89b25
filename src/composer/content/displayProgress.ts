import type { AttachmentStatus } from '../store/PostModalState';

/**
 * Returns the progress of loading an attachment, from 0 to 1. It includes the upload and the loading of the
 * attachment's details. Returns null if nothing is loading.
 */
export function calculateDisplayProgress(status: AttachmentStatus): number | null {
  switch (status.type) {
    case 'uploading':
      return (0.9 * status.progress) ** 2;
    case 'fetchingAttributes':
      return (0.9 + 0.1 * status.progress) ** 2;
    default:
      return null;
  }
}
