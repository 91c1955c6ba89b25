import type { AttachmentStatus } from '../store/PostModalState';

/** How far an attachment seems to be: the last tenth stands for its description. Null while nothing is on its way. */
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
