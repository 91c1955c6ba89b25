import type { StoredUser } from '@/core/store/appState';
import type { ApiClient } from '@/core/rest/ApiClient';
import type { Wall } from '@/records/Wall';
import type { SurfaceContextValue } from '@/surface/state/SurfaceContext';
import type { PostModalShellHandle } from '../shells/shellHandle';
import type { PostAttributes } from './PostModalState';

/** All that the composer's tasks know of the world around their store. */
export type PostModalDependencies = Omit<PostModalShellHandle, 'getBottomPadding'> & {
  apiClient: ApiClient;
  corkel: Wall;
  /** What the service has of the board. */
  surface: Pick<
    SurfaceContextValue,
    'wishes' | 'areWishesCurrent' | 'fetchMissingWishes' | 'catchUp'
  >;
  user: StoredUser | null;
  /** Another one for each visit of a board: the page of this one still has what was sent during it. */
  visitId: string;
  isOffline: boolean;
  onSavePost: (attributes: PostAttributes) => void;
  onEndEditingPost: () => void;
  /** A phone opens the first post that it kept. */
  shouldEditPostAfterRestoring: boolean;
};
