import type { Wish } from '@/records/Wish';
import { attachedUrl, savedPost } from './contentRules';
import {
  changeStoredPosts,
  editableForm,
  isSamePost,
  isWrittenBy,
  type StoredPost,
  storedForm,
  type WriterId,
  writerOf,
} from './draftStorage';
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
    sent: { at: Date.now(), lookalikes: lookalikesOf(saved, surface.wishes, writerId) },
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
  const hasArrived = ({ sent, ...post }: StoredPost) =>
    lookalikesOf(savedPost(editableForm(post)), surface.wishes, writerId).some(
      (one) => !sent?.lookalikes.includes(one),
    );
  const isSentByWriter = (post: StoredPost) => Boolean(post.sent) && isWrittenBy(post, writerId);

  const stored = await changeStoredPosts(corkel.id, (posts) =>
    posts.filter((post) => !(isSentByWriter(post) && hasArrived(post))),
  );
  return stored
    .filter((post) => isSentByWriter(post) && post.sent!.at <= visitStart)
    .map(editableForm);
}

/** What on the board could be this post: the one that it changes, or all by the same writer that say the same. */
function lookalikesOf(
  post: PostAttributes,
  wishes: ReadonlyMap<number, Wish>,
  writerId: WriterId,
): string[] {
  const words = wordsOf(post, post.wish_content?.attachment_props);
  const saysTheSame = (wish: Wish) =>
    (writerId === null || wish.authorId === Number(writerId)) &&
    (!post.attachment || wish.attachment === post.attachment) &&
    wordsOf(wish, wish.wishContent?.attachmentProps) === words;

  return [...wishes.values()]
    .filter((wish) => (post.id ? wish.id === post.id : saysTheSame(wish)))
    .map(versionOf);
}

/** Differs after each change that a person can make. */
const versionOf = (wish: Wish) =>
  JSON.stringify([
    wish.id,
    wish.contentUpdatedAt,
    wish.color,
    wish.wallSectionId,
    wish.locationName,
    wish.scheduledAt,
  ]);

/** The service may write the same text with other tags, entities and blanks. */
const wordsOf = (
  { subject, body }: { subject?: string | null; body?: string | null },
  attachment?: object | null,
) =>
  [subject, body, attachment && 'question' in attachment ? attachment.question : '']
    .join('|')
    .replace(/<[^>]*>|&(#?\w+;)?|[\s<>]/g, '');
