import { PixelRatio } from 'react-native';
import type { Task } from 'redux-saga';
import { call, cancel, delay, fork, put, race, select, take } from 'redux-saga/effects';
import { __ } from '@/i18n/runtime';
import { announceToScreenReaders } from '@/platform/accessibility';
import { inferAttachmentCaption } from '@/surface/attachments/attachmentContent';
import {
  type DisplayAttributes,
  getDisplayAttributes,
} from '@/surface/attachments/displayAttributes';
import { fetchLink } from '@/surface/attachments/fetchLink';
import {
  fetchAttachmentAttributes,
  setAttachmentCaption,
  setFetchAttachmentAttributesProgress,
  uploadAttachment,
} from '../store/actions';
import type { PostModalDependencies } from '../store/PostModalDependencies';
import type { EditingPost } from '../store/PostModalState';
import { stopsAttachmentLoading } from './stopsAttachmentLoading';
import { selectEditingPost, selectPost } from './postSelectors';

type Attachment = { cid: string; url: string };

export const buildFetchAttachmentAttributesOnRequestSaga = (dependencies: PostModalDependencies) =>
  function* loadAttachmentDetails({
    payload,
  }: ReturnType<typeof fetchAttachmentAttributes.request>) {
    yield race({
      hasEnded: call(fetchAttributes, dependencies, payload),
      isCancelled: take(stopsAttachmentLoading(payload.cid) as () => boolean),
    });
  };

function* fetchAttributes({ apiClient }: PostModalDependencies, { cid, url }: Attachment) {
  const progress: Task = yield fork(produceFakeProgress, cid);
  try {
    const attributes: DisplayAttributes = yield call(async () =>
      getDisplayAttributes(await apiClient.request(fetchLink, { url }), { dpr: PixelRatio.get() }),
    );
    yield put(fetchAttachmentAttributes.success({ cid, attributes }));
  } catch (error) {
    console.error('[PostModalSaga] Attachment attribute fetch failed:', error);
    yield put(fetchAttachmentAttributes.failure({ cid, url, error }));
  }
  yield cancel(progress);
}

const expectedDuration = 12_000;
const maxProgress = 0.95;

/** Simulates progress, because the service doesn't report any. It usually replies within `expectedDuration`. */
function* produceFakeProgress(cid: string) {
  const start = Date.now();
  let elapsed = 0;
  while (elapsed < expectedDuration) {
    elapsed = Date.now() - start;
    const progress = Math.min(elapsed / expectedDuration, maxProgress);
    yield put(setFetchAttachmentAttributesProgress(cid, progress));
    yield delay(250);
  }
}

/**
 * Loads the details of a post's attachment when the post is opened, unless the user has removed the attachment. If the
 * app was stopped during an upload, uploads the file again first.
 */
export function* fetchAttachmentAttributesOnBeginEditSaga() {
  const post: EditingPost | undefined = yield select(selectEditingPost);
  if (!post) return;
  const { cid } = post.original;
  const { file, attachmentStatus: status } = post;
  if (file && status.type === 'unselected') {
    yield put(uploadAttachment.request({ cid, file }));
    return;
  }
  const url = { ...post.original, ...post.changes }.attachment;
  if (!url) return;
  const isPending = status.type === 'fetchingAttributes' && status.url === url;
  if (status.type === 'unselected' || isPending) {
    yield put(fetchAttachmentAttributes.request({ cid, url }));
  }
}

export const buildShowAttributeFetchErrorOnFailureSaga = (dependencies: PostModalDependencies) =>
  function* showAttributeFetchError({
    payload: { cid, url },
  }: ReturnType<typeof fetchAttachmentAttributes.failure>) {
    const answer: 'retry' | 'cancel' = yield call(dependencies.showAttachmentLoadFailedAlert);
    if (answer === 'retry') {
      yield put(fetchAttachmentAttributes.request({ cid, url }));
    }
  };

/** Announces to screen readers that the attachment is ready, and suggests a caption if there is none. */
export function* setAttachmentCaptionAfterAttributeFetchSaga({
  payload: { cid, attributes },
}: ReturnType<typeof fetchAttachmentAttributes.success>) {
  const post: EditingPost | undefined = yield select(selectPost(cid));
  if (!post || isSavedAttachment(post, attributes)) return;
  announceToScreenReaders(__('Done!'));
  const caption = inferAttachmentCaption(attributes);
  if (caption && !{ ...post.original, ...post.changes }.attachment_caption) {
    yield put(setAttachmentCaption(cid, caption));
  }
}

/** Returns whether the post was already saved with this attachment. If not, the user has just added it. */
const isSavedAttachment = ({ original }: EditingPost, { url }: DisplayAttributes) =>
  typeof original.id === 'number' && original.attachment === url;
