import { createLocalStoreStack, type LocalStore } from '@/core/store/createLocalStoreStack';
import { rootPostModalSaga } from '../tasks/rootPostModalSaga';
import { postModalReducer, type PostModalAction } from './postModalReducer';
import { initialState, type PostModalState } from './PostModalState';

export type PostModalStore = LocalStore<PostModalState, PostModalAction>;

/** What the composer of one board holds. The scope lets the board's own bars see it. */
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
