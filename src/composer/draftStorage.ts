import { keyValueStore } from '@/platform/keyValueStore';
import type { EditingPost } from './store/PostModalState';

/** Null for somebody without an account. */
export type WriterId = number | string | null;

type StoredPost = Omit<EditingPost, 'bodySelection' | 'draftNumber' | 'autoPublishActivated'> & {
  /** Whose it is. Earlier versions of the app did not ask: theirs are anybody's. */
  writerId?: WriterId;
};

type PostStorage = { version: number; posts: Record<string, StoredPost> };

const version = 1;

export const getPostStorageKey = (boardId: number) =>
  `@corkel/main-app:post-modal:editing-posts:${boardId}`;

/** Keeps these posts of a writer in place of those stored before. Other people's stay as they are. */
export const savePostsToStorage = (boardId: number, posts: EditingPost[], writerId: WriterId) =>
  inTurn(boardId, async () => {
    // What cannot be read is of no use to anybody.
    const stored = await readPosts(boardId).catch(() => []);
    const others = stored.filter((post) => !isWrittenBy(post, writerId));
    const own = posts.map((post) => storedForm(post, writerId));
    if (others.length + own.length === 0)
      await keyValueStore.removeItem(getPostStorageKey(boardId));
    else await writePosts(boardId, own, others);
  });

export const loadPostsFromStorage = (boardId: number, writerId: WriterId): Promise<EditingPost[]> =>
  inTurn(boardId, async () => {
    const stored = await readPosts(boardId);
    return stored
      .filter((post) => isWrittenBy(post, writerId))
      .map(({ writerId: _, ...post }) => ({ ...post, bodySelection: null }));
  });

export const deletePostFromStorage = (boardId: number, cid: string, writerId: WriterId) =>
  inTurn(boardId, async () => {
    const stored = await readPosts(boardId);
    const isOwn = (post: StoredPost) => isWrittenBy(post, writerId);
    const kept = stored.filter((post) => !(isOwn(post) && post.original.cid === cid));
    if (kept.length === stored.length) return;
    const others = kept.filter((post) => !isOwn(post));
    await writePosts(boardId, kept.filter(isOwn), others);
  });

export const deleteAllPostsInStorage = (boardId: number, writerId: WriterId) =>
  savePostsToStorage(boardId, [], writerId);

const turns = new Map<number, Promise<unknown>>();

/** Each operation begins with what the one before it left, also when the board is closed and opened again at once. */
function inTurn<Result>(boardId: number, operation: () => Promise<Result>): Promise<Result> {
  const result = (turns.get(boardId) ?? Promise.resolve()).then(operation);
  turns.set(
    boardId,
    result.catch(() => {}),
  );
  return result;
}

async function readPosts(boardId: number): Promise<StoredPost[]> {
  const text = await keyValueStore.getItem(getPostStorageKey(boardId));
  return text ? Object.values(migratePostStorage(JSON.parse(text)).posts) : [];
}

function migratePostStorage(storage: PostStorage): PostStorage {
  if (typeof storage.version === 'number' && storage.version !== version) {
    throw new Error(`Post storage version mismatch: ${storage.version}`);
  }
  return { ...storage, version };
}

function writePosts(boardId: number, own: StoredPost[], others: StoredPost[]): Promise<void> {
  const posts = Object.fromEntries([
    // Two people may write under the same name: both may have opened the same post.
    ...others.map((post) => [`${post.writerId}:${post.original.cid}`, post]),
    ...own.map((post) => [post.original.cid, post]),
  ]);
  const storage: PostStorage = { version, posts };
  return keyValueStore.setItem(getPostStorageKey(boardId), JSON.stringify(storage));
}

const isWrittenBy = (post: StoredPost, writerId: WriterId) =>
  post.writerId === undefined || post.writerId === writerId;

/** What is not uploaded or described yet is begun again when the post is opened. */
const storedForm = (
  { original, changes, attachmentStatus: status, file, pageCid }: EditingPost,
  writerId: WriterId,
): StoredPost => ({
  original,
  changes:
    status.type === 'fetchingAttributes' && status.url !== { ...original, ...changes }.attachment
      ? { ...changes, attachment: status.url }
      : changes,
  attachmentStatus: status.type === 'uploaded' ? status : { type: 'unselected' },
  // In a browser a picked file is gone with its page.
  file: file?.uri.startsWith('blob:') ? undefined : file,
  pageCid,
  writerId,
});
