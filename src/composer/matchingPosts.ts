import type { Wish } from '@/records/Wish';
import { getPostToSave } from './contentRules';
import type { WriterId } from './draftStorage';
import { hasAttached, pollText, normalizeText } from './postOnBoard';
import type { EditingPost, PostAttributes } from './store/PostModalState';

// The service sends a new post's ID only to the board's page, so the app has to recognise its own posts by their
// content.

type Wishes = ReadonlyMap<number, Wish>;

/**
 * Finds a sent post on the board by its ID, or by its exact text if it is new. If another user edits a new post before
 * the app has seen it, the app can't find it and offers to send it again so that no text gets lost.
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

/** Returns the user's posts on the board that have the same content as this post. */
export function findMatchingPosts(
  post: PostAttributes,
  wishes: Wishes,
  writerId: WriterId,
): Wish[] {
  const text = normalizePostText(post);
  return [...wishes.values()].filter(
    (wish) =>
      (writerId === null || wish.authorId === Number(writerId)) &&
      (!post.attachment || hasAttached(wish, post.attachment)) &&
      normalizeWishText(wish) === text,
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

const normalizePostText = ({ subject, body, wish_content: content }: PostAttributes) =>
  normalizeText(subject) + normalizeText(body) + normalizeText(pollText(content));

const normalizeWishText = ({ subject, body, wishContent: content }: Wish) =>
  normalizeText(subject) + normalizeText(body) + normalizeText(pollText(content));
