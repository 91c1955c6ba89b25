import type { ExpandedPost } from '@/surface/corkel/webViewSurfaceState';

export type PostComment = {
  id: number;
  /** Plain text. */
  body: string;
  htmlBody?: string | null;
  updatedAt?: string | null;
  userId?: number | null;
  /** Absent when nobody on the post tells who wrote it. */
  user?: { id: number; displayName?: string | null; avatar?: string | null } | null;
  /** It is still shown because somebody is changing it. */
  isDeleted?: boolean;
};

/** What all think of a post, and what the person who looks at it thinks. Means are not rounded. */
export type PostReactionData =
  | { type: 'like'; likes: number; selfLiked: boolean }
  | { type: 'vote'; upvotes: number; downvotes: number; selfVote: 'upvote' | 'downvote' | null }
  | { type: 'star'; stars: number; selfStars: number | null }
  | { type: 'grade'; grade: number; maxGrade?: number | null; selfGrade: number | null };

/** A tap on a post's reactions. Stars and grades open their own window. */
export type ReactionTap =
  | { type: 'like'; action: 'like' | 'unlike' }
  | { type: 'vote'; action: 'upvote' | 'downvote' | 'remove' }
  | { type: 'star' | 'grade' };

/** Without the fields that the app does not know of, whose type would hide those of the others. */
type KnownFields = {
  [Field in keyof ExpandedPost as string extends Field ? never : Field]: ExpandedPost[Field];
};

export type CurrentPost = Omit<KnownFields, 'comments'> & {
  comments: PostComment[];
  wallSectionTitle: string | null;
  reactionData: PostReactionData | null;
};

/** Told once the service has answered; a refusal is a failure. */
export type ReplyCallbacks = { onSuccess?: () => void; onFailure?: (error: unknown) => void };
