import type { AttachmentStatus } from '../store/PostModalState';
import { calculateDisplayProgress } from './displayProgress';

const url = 'https://museum.test/lava.mp4';

it.each<[AttachmentStatus, number | null]>([
  [{ type: 'unselected' }, null],
  [{ type: 'uploading', progress: 0.5 }, 0.2025],
  [{ type: 'uploading', progress: 1 }, 0.81],
  [{ type: 'fetchingAttributes', url, progress: 0 }, 0.81],
  [{ type: 'fetchingAttributes', url, progress: 1 }, 1],
])('converts the status %j to the progress %s', (status, shown) => {
  const progress = calculateDisplayProgress(status);
  if (shown === null) expect(progress).toBeNull();
  else expect(progress).toBeCloseTo(shown);
});
