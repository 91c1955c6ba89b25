import { type ComponentProps, useRef, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useScreenBack } from '@/core/navigation/useScreenBack';
import type { MenuPopoverOptions } from '@/surface/menu/WishMenuManifest';
import { useNativeSurfaceConnectionContext } from '@/surface/state/SurfaceContext';
import {
  ExpandedPostPanelView,
  type ExpandedPostPanelHandle,
} from '../comments/ExpandedPostPanelView';
import { usePostWithEditedComment } from '../comments/editedComment';
import type { PostComment, ReactionTap, RequestCallbacks } from '../presenter/expandedPost';
import type { NewComment } from '../presenter/useCommentOperations';
import { ExpandedPostModalView } from './ExpandedPostModalView';

type PanelProps = ComponentProps<typeof ExpandedPostPanelView>;

type ExpandedPostModalContentProps = Pick<
  ComponentProps<typeof ExpandedPostModalView>,
  | 'userHashid'
  | 'currentPost'
  | 'currentPostIndex'
  | 'postCount'
  | 'commentsEnabled'
  | 'currentUserAvatarUrl'
  | 'onSendMentionQuery'
  | 'mentionSuggestions'
  | 'isFetchingMentionSuggestions'
> &
  Pick<PanelProps, 'onUpdateCommentBody' | 'onDeleteComment' | 'onPressMention'> & {
    onRequestClose: () => void;
    setCurrentPostIndex: (index: number) => void;
    currentPostHasAttachment: boolean;
    onUpdateCurrentPostReaction: (tap: ReactionTap) => void;
    onOpenPostMenu: (options?: MenuPopoverOptions) => void;
    getCanShowMenuForComment: (comment: PostComment) => boolean;
    onSubmitComment?: (comment: NewComment, callbacks?: RequestCallbacks) => void;
  };

export function ExpandedPostModalContent({
  onRequestClose,
  setCurrentPostIndex,
  currentPostHasAttachment,
  onUpdateCurrentPostReaction,
  onOpenPostMenu,
  getCanShowMenuForComment,
  onSubmitComment,
  onUpdateCommentBody,
  onDeleteComment,
  onPressMention,
  ...props
}: ExpandedPostModalContentProps) {
  const { token } = useNativeSurfaceConnectionContext();
  const panel = useRef<ExpandedPostPanelHandle>(null);
  const [editingCommentId, setEditingCommentId] = useState<number>();

  useScreenBack(onRequestClose);

  const currentPost = usePostWithEditedComment(props.currentPost, editingCommentId);
  const isEditing = currentPost?.comments.some(({ id }) => id === editingCommentId) ?? false;

  const index = props.currentPostIndex ?? 0;
  const lastIndex = Math.max(0, (props.postCount ?? 0) - 1);
  function showPost(next: number) {
    setEditingCommentId(undefined);
    setCurrentPostIndex(Math.max(0, Math.min(lastIndex, next)));
  }

  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <ExpandedPostModalView
        {...props}
        token={token}
        hasAttachment={currentPostHasAttachment}
        isCommentEditorVisible={!isEditing}
        onUpdateReaction={onUpdateCurrentPostReaction}
        onPressClose={onRequestClose}
        onPressPrev={() => showPost(index - 1)}
        onPressNext={() => showPost(index + 1)}
        onPressMore={(triggerRect) =>
          onOpenPostMenu(triggerRect && { triggerRect, placement: 'bottom' })
        }
        onSubmitComment={
          onSubmitComment &&
          ((comment, callbacks) => {
            // Another post may be open by the time the response arrives, so remember which panel to scroll.
            const postPanel = panel.current;
            onSubmitComment(comment, {
              ...callbacks,
              onSuccess() {
                callbacks?.onSuccess?.();
                postPanel?.enqueueScrollingToBottomOnNextUpdate();
              },
            });
          })
        }
        renderPostPanel={(options) => (
          <ExpandedPostPanelView
            // Remount for every post so that the panel starts at the top.
            key={currentPost?.id}
            {...props}
            {...options}
            ref={panel}
            post={currentPost}
            token={token}
            onUpdateReaction={onUpdateCurrentPostReaction}
            getCanShowMenuForComment={getCanShowMenuForComment}
            onUpdateCommentBody={onUpdateCommentBody}
            onDeleteComment={onDeleteComment}
            onPressMention={onPressMention}
            editingCommentId={editingCommentId}
            setEditingCommentId={setEditingCommentId}
          />
        )}
      />
    </GestureHandlerRootView>
  );
}
