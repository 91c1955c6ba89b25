import { isPickingMedia } from '../postStatus';
import type { PostModalState } from '../store/PostModalState';

export const selectPost =
  (cid: string) =>
  ({ posts }: PostModalState) =>
    posts[cid];

export const selectPostPickingMedia = ({ posts }: PostModalState) =>
  Object.values(posts).find(isPickingMedia);

export const selectEditingPost = ({ posts, editingPostCid }: PostModalState) =>
  editingPostCid === null ? undefined : posts[editingPostCid];

export const selectAllPosts = ({ posts }: PostModalState) => Object.values(posts);
