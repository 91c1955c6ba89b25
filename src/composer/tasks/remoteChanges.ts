import { call, put, select } from 'redux-saga/effects';
import { isEqual } from '@/core/isEqual';
import type { Wish } from '@/records/Wish';
import { hasChangedAttachment, isDraft } from '../postStatus';
import { toPostAttributes, isSameValue } from '../postChanges';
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
 * Updates open posts with other users' changes, except for fields that the user has changed. Saving sends the whole
 * post, so outdated fields would undo the other users' changes.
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
      // Skip drafts: a draft can have the same ID as a published post and would receive its changes.
      if (!id || isDraft(post)) continue;
      const [old, now] = [before.get(id), wishes.get(id)];
      // Compare the values, because each fetch creates new objects. If the app fetches the post for the first time,
      // don't treat it as changed: it may even be older than the post in the composer.
      const hasJustChanged = old !== undefined && !isEqual(now, old);
      if (now && isNewerVersion(post, now, hasJustChanged)) {
        // Usually, merge only the fields that have just changed. The others may contain the user's last edit, which the
        // service may not have saved yet. But merge all fields if they may be outdated, because the post was restored
        // from local storage or the page sent a newer version than `old`.
        const isBasedOnOld =
          hasJustChanged &&
          post.whereabouts !== 'unknown' &&
          !(getUpdateTimeDifference(post, old) < 0);
        yield call(mergeRemoteChanges, post, now, isBasedOnOld ? old : undefined);
      }

      if (post.whereabouts === 'unknown' && !areWishesCurrent) {
        // If the board's posts failed to load, the app can't check whether this post still exists. Don't publish it
        // automatically, and show it to the user again.
        if (fetchMissingWishes && post.autoPublishActivated) yield put(deactivateAutoPublish(cid));
        continue;
      }
      // A post that the app has never loaded may still exist, with data that the app can't parse. Don't treat it as
      // deleted.
      const isGone = !now && Boolean(old ?? post.whereabouts);
      const whereabouts = isGone ? 'gone' : undefined;
      if (whereabouts !== post.whereabouts) yield put(setWhereabouts(cid, whereabouts));
    }
  };
}

/**
 * Returns whether to update the composer's version of a post with the service's. The composer's version can be the
 * newer one: it comes from the board's page, which may receive a change before the app does.
 */
function isNewerVersion(post: EditingPost, now: Wish, hasJustChanged: boolean): boolean {
  const difference = getUpdateTimeDifference(post, now);
  return hasJustChanged || post.whereabouts === 'unknown' ? !(difference < 0) : difference > 0;
}

/**
 * Returns how much newer the service's version is than the composer's, in milliseconds. Negative if it's older, and NaN
 * if a date is missing.
 */
const getUpdateTimeDifference = ({ original }: EditingPost, { updatedAt }: Wish) =>
  Date.parse(updatedAt) - Date.parse(original.updated_at as string);

/**
 * Updates a post with the service's version. If `old` is given, updates only the fields that differ between `old` and
 * `now`.
 */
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
  // Cancelling the attachment has also cancelled publishing, so turn publishing on again: the user still wants it.
  if (post.autoPublishActivated) yield put(activateAutoPublish(cid));
}
