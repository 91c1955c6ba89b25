import type { ExpandedPost, WebViewSurfaceState } from '@/surface/corkel/webViewSurfaceState';
import type { Reaction, ReactionType } from '@/surface/responses/reactions';
import type { CurrentPost, PostComment, PostReactionData } from './expandedPost';

type UserId = number | string | undefined;

type PostSource = Pick<WebViewSurfaceState, 'wallSections' | 'wallReactionData' | 'reactions'> & {
  expandedPost?: ExpandedPost;
  /** Where the board's page lives. */
  wallUrlString?: string | null;
  userId: UserId;
};

/** The expanded post with all that the board knows of it. */
export function currentPostOf({
  expandedPost,
  wallUrlString,
  wallSections,
  ...responses
}: PostSource): CurrentPost | null {
  if (!expandedPost || !wallUrlString) return null;
  const comments = (expandedPost.comments ?? []) as PostComment[];
  if (!URL.canParse(wallUrlString)) {
    return { ...expandedPost, comments, wallSectionTitle: null, reactionData: null };
  }
  const { attachmentFrameUrl, bodyFrameUrl, wallSectionId } = expandedPost;
  return {
    ...expandedPost,
    attachmentFrameUrl: onBoardHost(wallUrlString, attachmentFrameUrl),
    bodyFrameUrl: onBoardHost(wallUrlString, bodyFrameUrl),
    comments: withAuthors(comments),
    wallSectionTitle: wallSections.find(({ id }) => id === wallSectionId)?.title ?? null,
    reactionData: reactionDataOf({ ...responses, postId: expandedPost.id }),
  };
}

function onBoardHost(boardUrl: string, path?: string | null): string | null {
  if (!path) return null;
  const url = new URL(boardUrl);
  url.pathname = path;
  return url.href;
}

/** A page tells who wrote a comment only once for each person. */
function withAuthors(comments: PostComment[]): PostComment[] {
  const authors = new Map(comments.flatMap(({ user }) => (user ? [[user.id, user]] : [])));
  return comments.map((comment) =>
    comment.user === undefined ? { ...comment, user: authors.get(comment.userId!) } : comment,
  );
}

type ReactionSource = Pick<PostSource, 'wallReactionData' | 'reactions' | 'userId'> & {
  postId: number;
};

function reactionDataOf({
  wallReactionData,
  reactions,
  userId,
  postId,
}: ReactionSource): PostReactionData | null {
  const type = wallReactionData?.type;
  const values = reactions
    .filter((reaction) => reaction.wishId === postId && reaction.reactionType === type)
    .map(({ value }) => value);
  const own = ownReactionOf(reactions, { postId, userId, type })?.value ?? null;
  switch (type) {
    case 'like':
      return { type, likes: values.length, selfLiked: own !== null };
    case 'vote':
      return {
        type,
        upvotes: values.filter((value) => value > 0).length,
        downvotes: values.filter((value) => value < 0).length,
        selfVote: own ? (own > 0 ? 'upvote' : 'downvote') : null,
      };
    case 'star':
      return { type, stars: mean(values), selfStars: own };
    case 'grade':
      return {
        type,
        grade: mean(values),
        maxGrade: wallReactionData?.maxValue,
        selfGrade: own,
      };
    default:
      return null;
  }
}

/** Whose reaction to what is meant. */
export type ReactionPlace = {
  postId?: number | null;
  userId: UserId;
  /** Unknown is one that a later service has. */
  type?: ReactionType | 'unknown';
};

export const ownReactionOf = (reactions: Reaction[], { postId, userId, type }: ReactionPlace) =>
  reactions.find(
    (one) => one.wishId === postId && one.userId === userId && one.reactionType === type,
  );

const mean = (values: number[]) =>
  values.length === 0 ? 0 : values.reduce((sum, value) => sum + value, 0) / values.length;
