import { call, put, select } from 'redux-saga/effects';
import { __ } from '@/i18n/runtime';
import type { NotificationModule } from '@/ui';
import { mustWaitToSave, losesContentOnClose } from '../postStatus';
import { sendPost } from '../sentPosts';
import {
  activateAutoPublish,
  type closeEditingPost,
  deactivateAutoPublish,
  discardPosts,
  endEditingPost,
  pauseEditingPost,
} from '../store/actions';
import type { PostModalDependencies } from '../store/PostModalDependencies';
import type { EditingPost, PostModalState } from '../store/PostModalState';
import { selectPost } from './postSelectors';

export const buildCloseEditingPostSaga = (dependencies: PostModalDependencies) =>
  function* close({ payload }: ReturnType<typeof closeEditingPost>) {
    const { cid, shouldSave, ManualAppNotification } = payload;
    const { posts, editingPostCid }: PostModalState = yield select();
    // Ignore a second press on "Publish": the post is already closed.
    if (editingPostCid !== cid) return;
    const post = posts[cid];
    const hasEnded =
      !post ||
      (shouldSave
        ? yield call(save, dependencies, post, ManualAppNotification)
        : yield call(closeWithoutSaving, dependencies, post));
    if (hasEnded) yield put(endEditingPost(cid));
  };

/** Sends the post to the board's page if possible. Returns whether it was sent. */
function* save(
  dependencies: PostModalDependencies,
  post: EditingPost,
  toasts?: NotificationModule,
) {
  const { cid } = post.original;
  const errorText =
    (post.whereabouts === 'gone' && __('This post has been deleted.')) ||
    getLengthError(post) ||
    // While offline, keep the post in the composer: the board's page would lose it if the user left the board.
    (dependencies.isOffline && __('Please check your internet connection and try again'));
  if (errorText) {
    toasts?.show({ text: errorText });
    return false;
  }
  if (mustWaitToSave(post)) {
    if (post.whereabouts === 'unknown') dependencies.surface.fetchMissingWishes?.();
    yield put(activateAutoPublish(cid));
    yield put(pauseEditingPost(cid));
    return false;
  }
  sendPost(dependencies, post);
  return true;
}

const maxSubjectLength = 500;
const maxBodyLength = 10_000;

function getLengthError({ original, changes }: EditingPost): string | undefined {
  const { subject, body } = { ...original, ...changes };
  if ((subject ?? '').length > maxSubjectLength) return __('Post subject character limit reached');
  if ((body ?? '').length > maxBodyLength) return __('Post body character limit reached');
  return undefined;
}

/** Returns whether the post can be closed. If something would be lost, asks the user first. */
function* closeWithoutSaving(dependencies: PostModalDependencies, post: EditingPost) {
  const { cid, id } = post.original;
  if (losesContentOnClose(post)) {
    // If the post is waiting for its upload, don't publish it while the user decides whether to discard it.
    if (post.autoPublishActivated) yield put(deactivateAutoPublish(cid));
    const answer: 'discard' | 'keep' = yield call(dependencies.promptForUnsavedChanges);
    if (answer === 'keep') {
      const kept: EditingPost | undefined = yield select(selectPost(cid));
      // Publish the post after its upload, as planned. If the upload has already ended, let the user publish it.
      if (post.autoPublishActivated && kept && mustWaitToSave(kept))
        yield put(activateAutoPublish(cid));
      return false;
    }
    yield put(discardPosts({ type: 'specific', cid }));
  }
  if (id) dependencies.onEndEditingPost();
  return true;
}
