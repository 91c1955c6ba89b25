import { call, put, select } from 'redux-saga/effects';
import { sendPost } from '../sentPosts';
import {
  deactivateAutoPublish,
  endEditingPost,
  type fetchAttachmentAttributes,
  type uploadAttachment,
} from '../store/actions';
import type { PostModalDependencies } from '../store/PostModalDependencies';
import type { EditingPost } from '../store/PostModalState';
import { selectPost } from './postSelectors';

// A post that was published while its file was on the way waits, out of sight, and is saved when the file is there.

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

function* publishIfNeeded(dependencies: PostModalDependencies, cid: string, attachment: string) {
  const post: EditingPost | undefined = yield select(selectPost(cid));
  if (!post?.autoPublishActivated) return;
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
