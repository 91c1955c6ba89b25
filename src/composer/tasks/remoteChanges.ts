import { call, put, select } from 'redux-saga/effects';
import { isEqual } from '@/core/isEqual';
import type { Wish } from '@/records/Wish';
import { hasChangedAttachment, isDraft } from '../contentRules';
import { toPostAttributes, isSameValue } from '../postOnBoard';
import {
  activateAutoPublish,
  changeOriginal,
  deactivateAutoPublish,
  fetchAttachmentAttributes,
  setWhereabouts,
} from '../store/actions';
import type { PostModalDependencies } from '../store/PostModalDependencies';
import type { EditingPost } from '../store/PostModalState';
import { selectAllPosts } from './postSelectors';

/**
 * Updates open posts with other users' changes, except for fields that the user has changed. Posts are saved as a
 * whole, so saving would otherwise undo all changes by others since the post was opened.
 */
export function buildMergeRemoteChangesSaga(dependencies: PostModalDependencies) {
  let { wishes } = dependencies.surface;

  return function* followOthersChanges() {
    const before = wishes;
    const { areWishesCurrent, fetchMissingWishes } = dependencies.surface;
    wishes = dependencies.surface.wishes;

    const posts: EditingPost[] = yield select(selectAllPosts);
    for (const post of posts) {
      const { id, cid } = post.original;
      // Skip drafts: only their writer can change them, whatever happens to the posts they were created from.
      if (!id || isDraft(post)) continue;
      const [old, now] = [before.get(id), wishes.get(id)];
      // Compare the values, because fetching the board again creates a new object for each post. When the posts first
      // load, nothing has changed: the page may already show an edit that the service hasn't saved yet.
      const hasJustChanged = old !== undefined && !isEqual(now, old);
      if (now && isNewerVersion(post, now, hasJustChanged)) {
        // The service may not have the user's last edit yet, so merge only the fields that have just changed there. A
        // restored post may be outdated, so merge all fields into it.
        const isRestored = post.whereabouts === 'unknown';
        yield call(mergeRemoteChanges, post, now, hasJustChanged && !isRestored ? old : undefined);
      }

      if (post.whereabouts === 'unknown' && !areWishesCurrent) {
        // The board's posts failed to load. Show the post again, because it would otherwise wait forever.
        if (fetchMissingWishes && post.autoPublishActivated) yield put(deactivateAutoPublish(cid));
        continue;
      }
      // A post that the app has never received isn't deleted: the page has it, but the app can't read it.
      const isGone = !now && Boolean(old ?? post.whereabouts);
      const whereabouts = isGone ? 'gone' : undefined;
      if (whereabouts !== post.whereabouts) yield put(setWhereabouts(cid, whereabouts));
    }
  };
}

/**
 * Returns whether the service's version of a post is newer than the composer's. The page receives changes on its own,
 * so the composer may already have a later version.
 */
function isNewerVersion(
  { original, whereabouts }: EditingPost,
  now: Wish,
  hasJustChanged: boolean,
): boolean {
  const difference = Date.parse(now.updatedAt) - Date.parse(original.updated_at as string);
  return hasJustChanged || whereabouts === 'unknown' ? !(difference < 0) : difference > 0;
}

/** Updates a post with the service's version. With `old`, skips the fields that are the same in both versions. */
function* mergeRemoteChanges(post: EditingPost, now: Wish, old?: Wish) {
  const { original } = post;
  const { cid } = original;
  const before = old && toPostAttributes(old);
  const changed = Object.fromEntries(
    Object.entries(toPostAttributes(now)).filter(
      ([field, value]) =>
        !isSameValue(field, value, original[field]) &&
        !(before && isSameValue(field, value, before[field])),
    ),
  );
  if (Object.keys(changed).length === 0) return;
  yield put(changeOriginal(cid, changed));

  if (!('attachment' in changed) || hasChangedAttachment(post)) return;
  if (now.attachment) {
    yield put(fetchAttachmentAttributes.request({ cid, url: now.attachment }));
    return;
  }
  yield put(fetchAttachmentAttributes.cancel({ cid }));
  // Cancelling the attachment has also cancelled the publishing, which the user still wants.
  if (post.autoPublishActivated) yield put(activateAutoPublish(cid));
}
