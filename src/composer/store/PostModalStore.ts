import { createLocalStoreStack, type LocalStore } from '@/core/store/createLocalStoreStack';
import { rootPostModalSaga } from '../tasks/rootPostModalSaga';
import { postModalReducer, type PostModalAction } from './postModalReducer';
import { initialState, type PostModalState } from './PostModalState';

export type PostModalStore = LocalStore<PostModalState, PostModalAction>;

/**
 * Each board has its own composer store. Wrap the board in `PostModalStoreScope` to give its toolbars access to the
 * store.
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
