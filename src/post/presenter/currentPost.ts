import type { ExpandedPost, WebViewSurfaceState } from '@/surface/corkel/webViewSurfaceState';
import type { Reaction, ReactionType } from '@/surface/responses/reactions';
import type { CurrentPost, PostComment, PostReactionData } from './expandedPost';

type UserId = number | string | undefined;

type PostSource = Pick<WebViewSurfaceState, 'wallSections' | 'wallReactionData' | 'reactions'> & {
  expandedPost?: ExpandedPost;
  /** The URL of the board's web page. */
  wallUrlString?: string | null;
  userId: UserId;
};

/** Adds details from the board's state to the expanded post, such as its section and reactions. */
export function getCurrentPost({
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
    attachmentFrameUrl: resolveBoardUrl(wallUrlString, attachmentFrameUrl),
    bodyFrameUrl: resolveBoardUrl(wallUrlString, bodyFrameUrl),
    comments: addMissingAuthors(comments),
    wallSectionTitle: wallSections.find(({ id }) => id === wallSectionId)?.title ?? null,
    reactionData: getReactionData({ ...responses, postId: expandedPost.id }),
  };
}

function resolveBoardUrl(boardUrl: string, path?: string | null): string | null {
  if (!path) return null;
  const url = new URL(boardUrl);
  url.pathname = path;
  return url.href;
}

/** Adds missing authors, because the board's web page sends an author's details with only one of their comments. */
function addMissingAuthors(comments: PostComment[]): PostComment[] {
  const authors = new Map(comments.flatMap(({ user }) => (user ? [[user.id, user]] : [])));
  return comments.map((comment) =>
    comment.user === undefined ? { ...comment, user: authors.get(comment.userId!) } : comment,
  );
}

type ReactionSource = Pick<PostSource, 'wallReactionData' | 'reactions' | 'userId'> & {
  postId: number;
};

function getReactionData({
  wallReactionData,
  reactions,
  userId,
  postId,
}: ReactionSource): PostReactionData | null {
  const type = wallReactionData?.type;
  const values = reactions
    .filter((reaction) => reaction.wishId === postId && reaction.reactionType === type)
    .map(({ value }) => value);
  const own = findOwnReaction(reactions, { postId, userId, type })?.value ?? null;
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

export type ReactionKey = {
  postId?: number | null;
  userId: UserId;
  /** "unknown" stands for types that this version of the app doesn't support. */
  type?: ReactionType | 'unknown';
};

export const findOwnReaction = (reactions: Reaction[], { postId, userId, type }: ReactionKey) =>
  reactions.find(
    (one) => one.wishId === postId && one.userId === userId && one.reactionType === type,
  );

const mean = (values: number[]) =>
  values.length === 0 ? 0 : values.reduce((sum, value) => sum + value, 0) / values.length;
