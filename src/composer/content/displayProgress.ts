import type { AttachmentStatus } from '../store/PostModalState';

/**
 * Returns the progress of the upload and of loading the attachment's details, from 0 to 1. Null if nothing is loading.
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
