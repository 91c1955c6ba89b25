import { call, put, select } from 'redux-saga/effects';
import { hasPendingLookup, isPickingMedia, mustWaitToSave } from '../postStatus';
import { sendPost } from '../sentPosts';
import {
  deactivateAutoPublish,
  endEditingPost,
  type fetchAttachmentAttributes,
  type setPendingLocation,
  type setPostLocation,
  type setWhereabouts,
  type uploadAttachment,
} from '../store/actions';
import type { PostModalDependencies } from '../store/PostModalDependencies';
import type { EditingPost, PostModalState } from '../store/PostModalState';
import { selectPost } from './postSelectors';

// The user can publish a post while its file, its location or the board's posts are still loading. The app then hides
// the post and saves it once everything is ready.

export const buildPublishIfNeededAfterUploadingSaga = (dependencies: PostModalDependencies) =>
  function* publishWithUploadedFile({ payload }: ReturnType<typeof uploadAttachment.success>) {
    yield call(publishIfNeeded, dependencies, payload.cid, payload.url);
  };

export const buildPublishIfNeededAfterFetchingAttributesSaga = (
  dependencies: PostModalDependencies,
) =>
  function* publishWithLoadedAttachment({
    payload,
  }: ReturnType<typeof fetchAttachmentAttributes.success>) {
    yield call(publishIfNeeded, dependencies, payload.cid, payload.attributes.url);
  };

/**
 * Publishes a waiting post once its location has been looked up and the app has checked that the post still exists. If
 * the location wasn't found, the post keeps its previous one.
 */
export const buildPublishIfNeededAfterLookupSaga = (dependencies: PostModalDependencies) =>
  function* publishAfterLookup({
    payload: { cid },
  }: ReturnType<typeof setPostLocation | typeof setPendingLocation | typeof setWhereabouts>) {
    const post: EditingPost | undefined = yield select(selectPost(cid));
    if (post && !mustWaitToSave(post)) yield call(publishIfNeeded, dependencies, cid);
  };

function* publishIfNeeded(dependencies: PostModalDependencies, cid: string, attachment?: string) {
  const { posts, editingPostCid, displayedPanel }: PostModalState = yield select();
  const post = posts[cid];
  if (!post?.autoPublishActivated || hasPendingLookup(post)) return;
  // If the user has reopened the post to add something, such as a photo or a drawing, let them publish it themselves.
  // Otherwise, it would be published without the addition.
  const isAdding = isPickingMedia(post) || (editingPostCid === cid && displayedPanel !== 'none');
  if (post.whereabouts === 'gone' || isAdding) {
    yield put(deactivateAutoPublish(cid));
    return;
  }
  sendPost(dependencies, post, attachment);
  yield put(endEditingPost(cid));
}

/** Cancels automatic publishing if the attachment fails or is cancelled, because the user should decide what to do. */
export function* cleanUpAutoPublishOnUploadTerminatedSaga({
  payload: { cid },
}: ReturnType<
  | (typeof uploadAttachment)['failure' | 'cancel']
  | (typeof fetchAttachmentAttributes)['failure' | 'cancel']
>) {
  const post: EditingPost | undefined = yield select(selectPost(cid));
  if (post?.autoPublishActivated) yield put(deactivateAutoPublish(cid));
}
