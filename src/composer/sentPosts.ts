import type { Wish } from '@/records/Wish';
import { attachedUrl, savedPost, wouldLoseContent } from './contentRules';
import {
  changeStoredPosts,
  editableForm,
  isSamePost,
  isWrittenBy,
  pageCidOf,
  type StoredPost,
  storedForm,
  type WriterId,
  writerOf,
} from './draftStorage';
import { holdsChanges, pollWords, wordsOf } from './postOnBoard';
import type { PostModalDependencies } from './store/PostModalDependencies';
import type { EditingPost, PostAttributes } from './store/PostModalState';

// The board's page saves a post, and never tells whether it could. So a published post stays on the device until the
// app itself sees it among the posts that the service has.

/**
 * Keeps a post as one that is on its way, and hands it over to the page: in this order, since a draft that is still
 * there when the app is stopped would be published twice.
 */
export function sendPost(
  dependencies: PostModalDependencies,
  post: EditingPost,
  attachment = attachedUrl(post),
) {
  const { corkel, surface, onSavePost } = dependencies;
  const writerId = writerOf(dependencies);
  const saved = savedPost(post, attachment);

  const changes = { ...post.changes, ...(attachment !== undefined && { attachment }) };
  const sent = {
    ...storedForm({ ...post, changes, file: undefined }, writerId),
    sent: {
      at: Date.now(),
      lookalikes: lookalikesOf(saved, surface.wishes, writerId).map(versionOf),
    },
  };
  changeStoredPosts(corkel.id, (stored) => [
    ...stored.filter((other) => !isSamePost(other, sent)),
    sent,
  ])
    .catch((error) => console.error('[PostModal] Failed to keep a published post:', error))
    .then(() => onSavePost(saved));
}

/**
 * Forgets what has reached the board, and answers with the person's posts that have not. Those of this visit are left
 * out: their page still has them, and offers another try itself.
 */
export async function settleSentPosts(
  dependencies: PostModalDependencies,
  visitStart: number,
): Promise<EditingPost[]> {
  const { corkel, surface } = dependencies;
  const writerId = writerOf(dependencies);
  const isSentByWriter = (post: StoredPost) => Boolean(post.sent) && isWrittenBy(post, writerId);

  const stored = await changeStoredPosts(corkel.id, (posts) =>
    posts.filter((post) => {
      if (!isSentByWriter(post)) return true;
      const isDeleted = post.original.id && !surface.wishes.has(post.original.id);
      return !isDeleted && !hasArrived(editableForm(post), dependencies);
    }),
  );
  return stored
    .filter((post) => isSentByWriter(post) && post.sent!.at <= visitStart)
    .map(editableForm);
}

/** Whether the device keeps something of this writer that the board does not have, as far as anybody has told. */
export async function hasUnsentPosts(boardId: number, writerId: WriterId): Promise<boolean> {
  const stored = await changeStoredPosts(boardId, (posts) => posts);
  return stored.some((post) => {
    const draft = editableForm(post);
    return isWrittenBy(post, writerId) && (post.sent || draft.file || wouldLoseContent(draft));
  });
}

/** Forgets a post that could not be saved, and that its writer has given up on the board's page. */
export const forgetSentPost = (boardId: number, pageCid: string, writerId: WriterId) =>
  changeStoredPosts(boardId, (stored) =>
    stored.filter(
      (post) => !(post.sent && isWrittenBy(post, writerId) && pageCidOf(post) === pageCid),
    ),
  );

/** Whether a post that was offered again is on the board after all, just as it is here. */
export const hasArrivedAfterAll = (post: EditingPost, dependencies: PostModalDependencies) =>
  post.lookalikes !== undefined && hasArrived(post, dependencies, holdsChanges);

/** An edit has arrived when the post says what its writer changed, whatever others have done to it. */
function hasArrived(
  post: EditingPost,
  { surface, ...dependencies }: PostModalDependencies,
  isSame: typeof holdsChanges = () => true,
): boolean {
  const { id } = post.original;
  if (id) {
    const wish = surface.wishes.get(id);
    return wish !== undefined && holdsChanges(wish, post);
  }
  return lookalikesOf(savedPost(post), surface.wishes, writerOf(dependencies)).some(
    (wish) => !post.lookalikes?.includes(versionOf(wish)) && isSame(wish, post),
  );
}

/** What on the board could be this new post: all by the same writer that say the same. */
function lookalikesOf(
  post: PostAttributes,
  wishes: ReadonlyMap<number, Wish>,
  writerId: WriterId,
): Wish[] {
  const words = contentWords(post, post.wish_content?.attachment_props);
  return [...wishes.values()].filter(
    (wish) =>
      (writerId === null || wish.authorId === Number(writerId)) &&
      (!post.attachment || wish.attachment === post.attachment) &&
      contentWords(wish, wish.wishContent?.attachmentProps) === words,
  );
}

/** Differs after each change that a person can make: a post that is sent twice is the same one to the service. */
const versionOf = (wish: Wish) =>
  JSON.stringify([
    wish.id,
    wish.contentUpdatedAt,
    wish.color,
    wish.wallSectionId,
    wish.locationName,
    wish.scheduledAt,
  ]);

type Texts = { subject?: string | null; body?: string | null };

const contentWords = ({ subject, body }: Texts, poll?: object | null) =>
  [wordsOf(subject), wordsOf(body), pollWords(poll)].join('|');
