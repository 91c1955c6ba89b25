import type { ExpandedPost } from '@/surface/corkel/webViewSurfaceState';

export type PostComment = {
  id: number;
  /** Plain text. */
  body: string;
  htmlBody?: string | null;
  updatedAt?: string | null;
  userId?: number | null;
  /**
   * The comment's author. The board's page sends an author's details with only one of their comments, and the app
   * copies them to the others. Undefined if the page sent none.
   */
  user?: { id: number; displayName?: string | null; avatar?: string | null } | null;
  /** Whether the comment has been deleted. Deleted comments are still shown while the user is editing them. */
  isDeleted?: boolean;
};

/**
 * Fields that start with `self` contain the current user's own reaction. `stars` and `grade` are unrounded averages.
 */
export type PostReactionData =
  | { type: 'like'; likes: number; selfLiked: boolean }
  | { type: 'vote'; upvotes: number; downvotes: number; selfVote: 'upvote' | 'downvote' | null }
  | { type: 'star'; stars: number; selfStars: number | null }
  | { type: 'grade'; grade: number; maxGrade?: number | null; selfGrade: number | null };

/** Stars and grades have no action, because tapping them opens a window in which the user picks a value. */
export type ReactionTap =
  | { type: 'like'; action: 'like' | 'unlike' }
  | { type: 'vote'; action: 'upvote' | 'downvote' | 'remove' }
  | { type: 'star' | 'grade' };

/** Removes the index signature for unknown fields, which would hide the types of the known ones. */
type KnownFields = {
  [Field in keyof ExpandedPost as string extends Field ? never : Field]: ExpandedPost[Field];
};

export type CurrentPost = Omit<KnownFields, 'comments'> & {
  comments: PostComment[];
  wallSectionTitle: string | null;
  reactionData: PostReactionData | null;
};

export type RequestCallbacks = { onSuccess?: () => void; onFailure?: (error: unknown) => void };
