import { call, put, select } from 'redux-saga/effects';
import { isSought, mustWait } from '../contentRules';
import { sendPost } from '../sentPosts';
import {
  deactivateAutoPublish,
  endEditingPost,
  type fetchAttachmentAttributes,
  type seekPostLocation,
  type setPostLocation,
  type setWhereabouts,
  type uploadAttachment,
} from '../store/actions';
import type { PostModalDependencies } from '../store/PostModalDependencies';
import type { EditingPost } from '../store/PostModalState';
import { selectPost } from './postSelectors';

// A post that was published while its file or its place was on the way, or before its board was known, waits out of
// sight, and is saved when all is there.

export const buildPublishIfNeededAfterUploadingSaga = (dependencies: PostModalDependencies) =>
  function* publishWithUploadedFile({ payload }: ReturnType<typeof uploadAttachment.success>) {
    yield call(publishIfNeeded, dependencies, payload.cid, payload.url);
  };

export const buildPublishIfNeededAfterFetchingAttributesSaga = (
  dependencies: PostModalDependencies,
) =>
  function* publishWithDescribedAttachment({
    payload,
  }: ReturnType<typeof fetchAttachmentAttributes.success>) {
    yield call(publishIfNeeded, dependencies, payload.cid, payload.attributes.url);
  };

/** Also without its place, when that could not be found. */
export const buildPublishIfNeededAfterSearchSaga = (dependencies: PostModalDependencies) =>
  function* publishAfterSearch({
    payload: { cid },
  }: ReturnType<typeof setPostLocation | typeof seekPostLocation | typeof setWhereabouts>) {
    const post: EditingPost | undefined = yield select(selectPost(cid));
    if (post && !mustWait(post)) yield call(publishIfNeeded, dependencies, cid);
  };

function* publishIfNeeded(dependencies: PostModalDependencies, cid: string, attachment?: string) {
  const post: EditingPost | undefined = yield select(selectPost(cid));
  if (!post?.autoPublishActivated || isSought(post)) return;
  if (post.whereabouts === 'gone') {
    yield put(deactivateAutoPublish(cid));
    return;
  }
  sendPost(dependencies, post, attachment);
  yield put(endEditingPost(cid));
}

/** Without its file the post waits for its writer. */
export function* cleanUpAutoPublishOnUploadTerminatedSaga({
  payload: { cid },
}: ReturnType<
  | (typeof uploadAttachment)['failure' | 'cancel']
  | (typeof fetchAttachmentAttributes)['failure' | 'cancel']
>) {
  const post: EditingPost | undefined = yield select(selectPost(cid));
  if (post?.autoPublishActivated) yield put(deactivateAutoPublish(cid));
}
