import { PixelRatio } from 'react-native';
import type { Task } from 'redux-saga';
import { call, cancel, delay, fork, put, race, select, take } from 'redux-saga/effects';
import { __ } from '@/i18n/runtime';
import { announce } from '@/platform/accessibility';
import { inferAttachmentCaption } from '@/surface/attachments/attachmentContent';
import {
  type DisplayAttributes,
  getDisplayAttributes,
} from '@/surface/attachments/displayAttributes';
import { fetchLink } from '@/surface/attachments/fetchLink';
import {
  type beginEditingPost,
  fetchAttachmentAttributes,
  type resumeEditingPost,
  setAttachmentCaption,
  setFetchAttachmentAttributesProgress,
  uploadAttachment,
} from '../store/actions';
import type { PostModalDependencies } from '../store/PostModalDependencies';
import type { EditingPost } from '../store/PostModalState';
import { endsAttachmentWork } from './attachmentWork';
import { selectPost } from './postSelectors';

type Attachment = { cid: string; url: string };

export const buildFetchAttachmentAttributesOnRequestSaga = (dependencies: PostModalDependencies) =>
  function* describeAttachment({ payload }: ReturnType<typeof fetchAttachmentAttributes.request>) {
    yield race({
      hasEnded: call(fetchAttributes, dependencies, payload),
      isCancelled: take(endsAttachmentWork(payload.cid) as () => boolean),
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
const mostProgress = 0.95;

/** The service does not tell how far it is, but most often answers within this time. */
function* produceFakeProgress(cid: string) {
  const start = Date.now();
  let elapsed = 0;
  while (elapsed < expectedDuration) {
    elapsed = Date.now() - start;
    const progress = Math.min(elapsed / expectedDuration, mostProgress);
    yield put(setFetchAttachmentAttributesProgress(cid, progress));
    yield delay(250);
  }
}

/**
 * Describes what a post came with, from the page or from the device, unless its writer took it away. A file that was
 * on its way when the app was stopped is uploaded first.
 */
export function* fetchAttachmentAttributesOnBeginEditSaga({
  payload,
}: ReturnType<typeof beginEditingPost | typeof resumeEditingPost>) {
  const cid = 'attributes' in payload ? payload.attributes.cid : payload.cid;
  const post: EditingPost | undefined = yield select(selectPost(cid));
  if (!post) return;
  const { file, attachmentStatus: status } = post;
  if (file && status.type === 'unselected') {
    yield put(uploadAttachment.request({ cid, file }));
    return;
  }
  const url = { ...post.original, ...post.changes }.attachment;
  if (!url) return;
  const isExpected = status.type === 'fetchingAttributes' && status.url === url;
  if (status.type === 'unselected' || isExpected) {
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

/** Tells who listens that it is there, and suggests a caption where there is none. */
export function* setAttachmentCaptionAfterAttributeFetchSaga({
  payload: { cid, attributes },
}: ReturnType<typeof fetchAttachmentAttributes.success>) {
  const post: EditingPost | undefined = yield select(selectPost(cid));
  if (!post || isSavedAttachment(post, attributes)) return;
  announce(__('Done!'));
  const caption = inferAttachmentCaption(attributes);
  if (caption && !{ ...post.original, ...post.changes }.attachment_caption) {
    yield put(setAttachmentCaption(cid, caption));
  }
}

/** It was published without a caption, and opening it must not change it. */
const isSavedAttachment = ({ original }: EditingPost, { url }: DisplayAttributes) =>
  original.id !== undefined && original.attachment === url;
