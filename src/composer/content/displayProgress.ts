import type { AttachmentStatus } from '../store/PostModalState';

/** Returns an attachment's progress, including the loading of its details, or null if nothing is loading. */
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
