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
  /** The board's posts as last fetched from the service, and functions for fetching them again. */
  surface: Pick<
    SurfaceContextValue,
    'wishes' | 'areWishesCurrent' | 'fetchMissingWishes' | 'refetchAfterChange'
  >;
  user: StoredUser | null;
  /**
   * Identifies the user's current visit to the board. Only posts that got lost during earlier visits are restored: if a
   * post from the current visit can't be saved, the board's page still has it and offers to retry.
   */
  visitId: string;
  /** The cids (see `pageCidOf`) of the drafts that this composer has loaded from local storage or saved there. */
  storedCids: Set<string>;
  isOffline: boolean;
  onSavePost: (attributes: PostAttributes) => void;
  onEndEditingPost: () => void;
  showAttachmentLoadFailedAlert: () => Promise<'retry' | 'cancel'>;
  /** Whether to open the first restored post. True on phones, which don't show minimized posts. */
  shouldEditPostAfterRestoring: boolean;
};
