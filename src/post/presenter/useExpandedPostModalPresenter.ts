import { useMemo } from 'react';
import type { StoredUser } from '@/core/store/appState';
import type { Wall } from '@/records/Wall';
import type { WebViewSurfaceState } from '@/surface/corkel/webViewSurfaceState';
import { currentPostOf } from './currentPost';
import type { PostComment, ReplyCallbacks } from './expandedPost';
import { type NewComment, useCommentOperations } from './useCommentOperations';
import { useMentionQuery } from './useMentionQuery';
import { useReactionTap } from './useReactionTap';

type ExpandedPostSource = {
  user: StoredUser | null;
  wall?: Wall;
  surfaceState: WebViewSurfaceState;
  wallUrlString?: string | null;
  setExpandedPostId: (id: number) => void;
  closeExpandedPostModal: () => void;
};

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/**
 * What the app's view of an expanded post shows and does. It keeps no copy: all is worked out from what the board's
 * page told last, and a change shows once the page tells of it. Whatever else is passed goes on to the view.
 */
export function useExpandedPostModalPresenter<Passed extends object>({
  user,
  wall,
  surfaceState,
  wallUrlString,
  setExpandedPostId,
  closeExpandedPostModal,
  ...passed
}: ExpandedPostSource & Passed) {
  const { expandedPostData, wallSections, wallReactionData, reactions, canIEdit } = surfaceState;
  const { expandedPost, posts = [] } = expandedPostData;
  const userId = user?.id;

  // The same record while nothing in it has changed: the list of comments is drawn from it.
  const currentPost = useMemo(
    () =>
      currentPostOf({
        expandedPost,
        wallUrlString,
        wallSections,
        wallReactionData,
        reactions,
        userId,
      }),
    [expandedPost, wallUrlString, wallSections, wallReactionData, reactions, userId],
  );
  const index = posts.findIndex(({ id }) => id === expandedPost?.id);

  const { addComment, ...commentOperations } = useCommentOperations();
  const mentions = useMentionQuery({ wallId: wall?.id, postId: currentPost?.id });
  const userHashid = textOf(user?.hashid);

  return {
    ...passed,
    visible: expandedPost !== undefined,
    onRequestClose: closeExpandedPostModal,
    currentPost,
    currentPostIndex: index < 0 ? null : index,
    postCount: posts.length || null,
    setCurrentPostIndex(next: number) {
      const post = posts[next];
      if (post) setExpandedPostId(post.id);
    },
    currentPostHasAttachment: posts[index]?.hasAttachment ?? false,
    onUpdateCurrentPostReaction: useReactionTap({ currentPost, reactions, userId }),

    commentsEnabled: wall?.is_commentable ?? false,
    getCanShowMenuForComment: (comment: PostComment) =>
      canIEdit || (userId !== undefined && userId === comment.user?.id),
    currentUserAvatarUrl: textOf(user?.avatar) ?? null,
    onSubmitComment(comment: NewComment, callbacks?: ReplyCallbacks) {
      if (currentPost && userHashid) addComment(comment, callbacks);
    },
    ...commentOperations,
    ...mentions,
    userHashid,
  };
}
