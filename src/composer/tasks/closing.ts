import { call, put, select } from 'redux-saga/effects';
import { __, N__ } from '@/i18n/runtime';
import type { NotificationModule } from '@/ui';
import { mustWait, wouldLoseContent } from '../contentRules';
import { sendPost } from '../sentPosts';
import {
  activateAutoPublish,
  type closeEditingPost,
  discardPosts,
  endEditingPost,
  pauseEditingPost,
} from '../store/actions';
import type { PostModalDependencies } from '../store/PostModalDependencies';
import type { EditingPost, PostModalState } from '../store/PostModalState';

export const buildCloseEditingPostSaga = (dependencies: PostModalDependencies) =>
  function* close({ payload }: ReturnType<typeof closeEditingPost>) {
    const { cid, shouldSave, ManualAppNotification } = payload;
    const { posts, editingPostCid }: PostModalState = yield select();
    // A second press on "Publish" comes when the post has gone.
    if (editingPostCid !== cid) return;
    const post = posts[cid];
    const hasEnded =
      !post ||
      (shouldSave
        ? yield call(save, dependencies, post, ManualAppNotification)
        : yield call(giveUp, dependencies, post));
    if (hasEnded) yield put(endEditingPost(cid));
  };

/** Answers whether the page has the post now. */
function* save(
  dependencies: PostModalDependencies,
  post: EditingPost,
  toasts?: NotificationModule,
) {
  const { cid } = post.original;
  const obstacle =
    (post.whereabouts === 'gone' && __('This post has been deleted.')) ||
    excessOf(post) ||
    (dependencies.isOffline && __(noConnectionText));
  if (obstacle) {
    toasts?.show({ text: obstacle });
    return false;
  }
  if (mustWait(post)) {
    if (post.whereabouts === 'unknown') dependencies.surface.fetchMissingWishes?.();
    yield put(activateAutoPublish(cid));
    yield put(pauseEditingPost(cid));
    return false;
  }
  sendPost(dependencies, post);
  return true;
}

/** The page would try, and lose the post if the board were left meanwhile. */
const noConnectionText = N__('Please check your internet connection and try again');

const longestSubject = 500;
const longestBody = 10_000;

function excessOf({ original, changes }: EditingPost): string | undefined {
  const { subject, body } = { ...original, ...changes };
  if ((subject ?? '').length > longestSubject) return __('Post subject character limit reached');
  if ((body ?? '').length > longestBody) return __('Post body character limit reached');
  return undefined;
}

/** Answers whether the writer lets go of the post. */
function* giveUp(dependencies: PostModalDependencies, post: EditingPost) {
  const { cid, id } = post.original;
  if (wouldLoseContent(post)) {
    const answer: 'discard' | 'keep' = yield call(dependencies.promptForUnsavedChanges);
    if (answer === 'keep') return false;
    yield put(discardPosts({ type: 'specific', cid }));
  }
  if (id) dependencies.onEndEditingPost();
  return true;
}
