import type { StoredUser } from '@/core/store/appSlice';
import type { ApiClient } from '@/core/rest/ApiClient';
import type { Wall } from '@/records/Wall';
import type { SurfaceContextValue } from '@/surface/state/SurfaceContext';
import type { PostModalShellHandle } from '../shells/shellHandle';
import type { PostAttributes } from './PostModalState';

/** Everything that the composer's sagas use from outside their store. */
export type PostModalDependencies = Omit<PostModalShellHandle, 'getBottomPadding'> & {
  apiClient: ApiClient;
  corkel: Wall;
  /** The board's posts, as last fetched from the service. */
  surface: Pick<
    SurfaceContextValue,
    'wishes' | 'areWishesCurrent' | 'fetchMissingWishes' | 'catchUp'
  >;
  user: StoredUser | null;
  /**
   * Changes each time the user opens a board. The board's page still has the posts that were sent during this visit.
   */
  visitId: string;
  isOffline: boolean;
  onSavePost: (attributes: PostAttributes) => void;
  onEndEditingPost: () => void;
  /** Whether to open the first restored post. True on phones, which don't show minimized posts. */
  shouldEditPostAfterRestoring: boolean;
};
