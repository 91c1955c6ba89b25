import type { Wish } from '@/records/Wish';
import { savedPost } from './contentRules';
import type { WriterId } from './draftStorage';
import { pollWords, wordsOf } from './postOnBoard';
import type { EditingPost, PostAttributes } from './store/PostModalState';

// The service gives a new post its number, and tells the board's page alone. So the app knows its own posts by what
// they say.

export type Wishes = ReadonlyMap<number, Wish>;

/** What was on the board when a post was sent, and so is not it. */
export type Others = {
  /** The posts that say the same, each as it was then. */
  lookalikes: string[];
  /** The highest number, when all posts were known. */
  newest?: number;
};

export const othersThan = (
  post: PostAttributes,
  { wishes, areWishesCurrent }: { wishes: Wishes; areWishesCurrent: boolean },
  writerId: WriterId,
): Others => ({
  lookalikes: lookalikesOf(post, wishes, writerId).map(versionOf),
  newest: areWishesCurrent ? Math.max(0, ...wishes.keys()) : undefined,
});

/** What a sent post is on the board, if it is there. */
export function findOnBoard(
  post: EditingPost,
  { lookalikes, newest = Infinity }: Others,
  wishes: Wishes,
  writerId: WriterId,
): Wish | undefined {
  if (post.original.id) return wishes.get(post.original.id);
  const saved = savedPost(post);
  const isThis = (wish: Wish) => !lookalikes.includes(versionOf(wish));
  const isThisCorrected = (wish: Wish) =>
    isThis(wish) &&
    wish.id > newest &&
    wish.authorId === Number(writerId ?? NaN) &&
    wish.contentUpdatedAt !== wish.createdAt &&
    (wordsOfPost(saved)
      ? isMostlyThere(wordsOfWish(wish), wordsOfPost(saved))
      : Boolean(saved.attachment) && wish.attachment === saved.attachment);
  return (
    lookalikesOf(saved, wishes, writerId).find(isThis) ?? [...wishes.values()].find(isThisCorrected)
  );
}

/** All by the same writer that say the same. */
function lookalikesOf(post: PostAttributes, wishes: Wishes, writerId: WriterId): Wish[] {
  const words = wordsOfPost(post);
  return [...wishes.values()].filter(
    (wish) =>
      (writerId === null || wish.authorId === Number(writerId)) &&
      (!post.attachment || wish.attachment === post.attachment) &&
      wordsOfWish(wish) === words,
  );
}

/** Differs after each change that a person can make: a post that is sent twice is the same one to the service. */
export const versionOf = (wish: Wish) =>
  JSON.stringify([
    wish.id,
    wish.contentUpdatedAt,
    wish.color,
    wish.wallSectionId,
    wish.locationName,
    wish.scheduledAt,
  ]);

const wordsOfPost = ({ subject, body, wish_content: content }: PostAttributes) =>
  wordsOf(subject) + wordsOf(body) + pollWords(content?.attachment_props);

const wordsOfWish = ({ subject, body, wishContent: content }: Wish) =>
  wordsOf(subject) + wordsOf(body) + pollWords(content?.attachmentProps);

/**
 * Whether a text still has most of what somebody wrote. A short text may stand in a longer one by chance, and so may
 * the short pieces of a long one.
 */
function isMostlyThere(now: string, written: string): boolean {
  const isShort = written.length < 50;
  if (isShort && now.length > 2 * written.length) return false;
  const size = Math.min(written.length, isShort ? 3 : 6);
  const pieces = Array.from({ length: written.length - size + 1 }, (_, start) =>
    written.slice(start, start + size),
  );
  return pieces.filter((piece) => now.includes(piece)).length > pieces.length / 2;
}
