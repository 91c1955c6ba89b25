import { replaceEqualDeep } from '@tanstack/react-query';
import { call, put, select, take } from 'redux-saga/effects';
import type { Wish } from '@/records/Wish';
import { attachedUrl, isDraft } from '../contentRules';
import { fieldsOf } from '../postOnBoard';
import { changeOriginal, fetchAttachmentAttributes, followSurface } from '../store/actions';
import type { PostModalDependencies } from '../store/PostModalDependencies';
import type { EditingPost } from '../store/PostModalState';
import { selectAllPosts } from './postSelectors';

/**
 * Lays what others change in an open post beneath its writer's own changes. A post is saved whole, and would else take
 * back all that was done to it meanwhile.
 */
export const buildFollowOthersChangesSaga = (dependencies: PostModalDependencies) =>
  function* followOthersChanges() {
    let { wishes } = dependencies.surface;
    while (true) {
      yield take(followSurface.type);
      const before = wishes;
      wishes = dependencies.surface.wishes;
      const posts: EditingPost[] = yield select(selectAllPosts);
      for (const post of posts) {
        const { id } = post.original;
        const [old, now] = id ? [before.get(id), wishes.get(id)] : [];
        // A draft is its writer's alone, whatever becomes of the post that it began with.
        if (old && now && old !== now && !isDraft(post)) yield call(layBeneath, post, old, now);
      }
    }
  };

function* layBeneath(post: EditingPost, old: Wish, now: Wish) {
  const { original, changes } = post;
  const before = fieldsOf(old);
  const changed = Object.fromEntries(
    Object.entries(fieldsOf(now)).filter(
      ([field, value]) => replaceEqualDeep(before[field], value) !== before[field],
    ),
  );
  if (Object.keys(changed).length === 0) return;
  yield put(changeOriginal(original.cid, changed));

  const hasOwnAttachment =
    changes?.attachment !== undefined || (attachedUrl(post) ?? '') !== (original.attachment ?? '');
  if (!('attachment' in changed) || hasOwnAttachment) return;
  const { cid } = original;
  yield put(
    now.attachment
      ? fetchAttachmentAttributes.request({ cid, url: now.attachment })
      : fetchAttachmentAttributes.cancel({ cid }),
  );
}
