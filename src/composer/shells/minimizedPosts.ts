import { calculateDisplayProgress } from '../content/displayProgress';
import type { EditingPost, PostModalState } from '../store/PostModalState';

export type MinimizedPost = {
  cid: string;
  title?: string;
  /** Shown if the post has no title, for example as "Draft 2". */
  draftNumber?: number;
  imageUrl?: string;
  /** From 0 to 1. Only set while an attachment is loading. */
  attachmentProgress?: number;
};

export const minimizedPosts = ({ posts, editingPostCid }: PostModalState): MinimizedPost[] =>
  Object.entries(posts)
    .filter(([cid]) => cid !== editingPostCid)
    .map(([cid, post]) => ({ cid, ...summaryOf(post) }));

const summaryOf = ({ original, changes, attachmentStatus, draftNumber }: EditingPost) => ({
  title: changes?.subject || original.subject || undefined,
  draftNumber,
  imageUrl:
    attachmentStatus.type === 'uploaded'
      ? (attachmentStatus.attributes.image_url ?? undefined)
      : undefined,
  attachmentProgress: calculateDisplayProgress(attachmentStatus) || undefined,
});
