import { createLocalStoreStack, type LocalStore } from '@/core/store/createLocalStoreStack';
import { rootPostModalSaga } from '../tasks/rootPostModalSaga';
import { postModalReducer, type PostModalAction } from './postModalReducer';
import { initialState, type PostModalState } from './PostModalState';

export type PostModalStore = LocalStore<PostModalState, PostModalAction>;

/**
 * The composer's store, one for each board. `PostModalStoreScope` makes it available to the board's own toolbars, too.
 */
export const {
  StoreProvider: PostModalStoreProvider,
  StoreScope: PostModalStoreScope,
  useStoreContext: usePostModalContext,
  useStoreValue: usePostModalValue,
  useStoreReader: usePostModalReader,
} = createLocalStoreStack({
  name: 'Post Modal',
  initialState,
  reducer: postModalReducer,
  rootSaga: rootPostModalSaga,
});
