import type { Wish } from '@/records/Wish';
import { getPostToSave } from './postStatus';
import type { WriterId } from './draftStorage';
import { isUrlAttached, pollText, normalizeText } from './postChanges';
import type { EditingPost, PostAttributes } from './store/PostModalState';

// The service sends a new post's ID to the board's page, but not to the app. The app therefore uses the content to
// recognise posts that it has sent.

type Wishes = ReadonlyMap<number, Wish>;

/**
 * Finds a sent post on the board by its ID, or by its exact text if it is new. If another user edits a new post before
 * the app has found it, the app treats it as lost and offers to send it again.
 */
export function findOnBoard(
  post: EditingPost,
  lookalikes: string[],
  wishes: Wishes,
  writerId: WriterId,
): Wish | undefined {
  if (post.original.id) return wishes.get(post.original.id);
  return findMatchingPosts(getPostToSave(post), wishes, writerId).find(
    (wish) => !lookalikes.includes(getPostVersion(wish)),
  );
}

/**
 * Returns the user's posts on the board that have the same content as this post. For users without an account, returns
 * matching posts by any author.
 */
export function findMatchingPosts(
  post: PostAttributes,
  wishes: Wishes,
  writerId: WriterId,
): Wish[] {
  const text = normalizeContent(post, post.wish_content);
  return [...wishes.values()].filter(
    (wish) =>
      (writerId === null || wish.authorId === Number(writerId)) &&
      (!post.attachment || isUrlAttached(wish, post.attachment)) &&
      normalizeContent(wish, wish.wishContent) === text,
  );
}

/**
 * Returns a string that changes whenever a user edits the post. The ID alone doesn't show whether a sent post has
 * arrived: if the same post is sent twice, the service updates the existing post and its ID stays the same.
 */
export const getPostVersion = (wish: Wish) =>
  JSON.stringify([
    wish.id,
    wish.contentUpdatedAt,
    wish.color,
    wish.wallSectionId,
    wish.locationName,
    wish.scheduledAt,
  ]);

const normalizeContent = ({ subject, body }: PostAttributes | Wish, poll: unknown) =>
  normalizeText(subject) + normalizeText(body) + normalizeText(pollText(poll));
