/*
 * Turns the state reported by the board's web page into props for the view of one expanded post.
 * The current post is derived from that state, and its ID then drives the mention search and the
 * reaction taps. Moving to another post sends an ID out through `setExpandedPostId`, and the index
 * follows once the reported state changes. Nothing here keeps its own copy of the post.
 */
import { useMemo } from 'react';
import type { StoredUser } from '@/core/store/appSlice';
import type { Wall } from '@/records/Wall';
import type { WebViewSurfaceState } from '@/surface/corkel/webViewSurfaceState';
import { getCurrentPost } from './currentPost';
import type { PostComment, RequestCallbacks } from './expandedPost';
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

/**
 * Narrows a stored value of unknown type. Anything but a string becomes undefined.
 */
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/**
 * Returns the props for the expanded post's view, including any extra ones passed in. Changes to the post appear only
 * when the board's web page reports them.
 */
export function useExpandedPostModalPresenter<OtherProps extends object>({
  user,
  wall,
  surfaceState,
  wallUrlString,
  setExpandedPostId,
  closeExpandedPostModal,
  ...otherProps
}: ExpandedPostSource & OtherProps) {
  const { expandedPostData, wallSections, wallReactionData, reactions, canIEdit } = surfaceState;
  // The empty default is a new array on each render, so `posts` must stay out of the memo's
  // dependencies below.
  const { expandedPost, posts = [] } = expandedPostData;
  const userId = user?.id;

  // Memoized because a new object would re-render the list of comments.
  const currentPost = useMemo(
    () =>
      getCurrentPost({
        expandedPost,
        wallUrlString,
        wallSections,
        wallReactionData,
        reactions,
        userId,
      }),
    [expandedPost, wallUrlString, wallSections, wallReactionData, reactions, userId],
  );
  // This is -1 when no post is expanded or the post isn't in the list. The index prop then becomes
  // null, and `posts[-1]` is undefined, so the attachment flag falls back to false.
  const index = posts.findIndex(({ id }) => id === expandedPost?.id);

  // `addComment` is taken out so that the view gets the guarded `onSubmitComment` instead. The
  // other operations are passed on unchanged.
  const { addComment, ...commentOperations } = useCommentOperations();
  const mentions = useMentionQuery({ wallId: wall?.id, postId: currentPost?.id });
  const userHashid = textOf(user?.hashid);

  return {
    ...otherProps,
    visible: expandedPost !== undefined,
    onRequestClose: closeExpandedPostModal,
    currentPost,
    currentPostIndex: index < 0 ? null : index,
    postCount: posts.length || null,
    // An index outside the list is ignored: with 3 posts, -1 and 3 both find nothing, so stepping
    // past either end keeps the current post.
    setCurrentPostIndex(next: number) {
      const post = posts[next];
      if (post) setExpandedPostId(post.id);
    },
    currentPostHasAttachment: posts[index]?.hasAttachment ?? false,
    onUpdateCurrentPostReaction: useReactionTap({ currentPost, reactions, userId }),

    commentsEnabled: wall?.is_commentable ?? false,
    // Without the check for undefined, a signed-out user would match a comment that has no user,
    // because both IDs would be undefined.
    getCanShowMenuForComment: (comment: PostComment) =>
      canIEdit || (userId !== undefined && userId === comment.user?.id),
    currentUserAvatarUrl: textOf(user?.avatar) ?? null,
    // Without a current post or a hashid, nothing is sent and neither callback runs.
    onSubmitComment(comment: NewComment, callbacks?: RequestCallbacks) {
      if (currentPost && userHashid) addComment(comment, callbacks);
    },
    ...commentOperations,
    ...mentions,
    userHashid,
  };
}
