import type { PostModalState } from '../store/PostModalState';

export const selectPost =
  (cid: string) =>
  ({ posts }: PostModalState) =>
    posts[cid];

export const selectEditingPostCid = ({ editingPostCid }: PostModalState) => editingPostCid;

export const selectPickingPostCid = ({ posts }: PostModalState) =>
  Object.values(posts).find(({ isPickingMedia }) => isPickingMedia)?.original.cid ?? null;

export const selectEditingPost = ({ posts, editingPostCid }: PostModalState) =>
  editingPostCid === null ? undefined : posts[editingPostCid];

export const selectAllPosts = ({ posts }: PostModalState) => Object.values(posts);
