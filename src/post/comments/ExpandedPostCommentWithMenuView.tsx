import { useRef, useState } from 'react';
import { useFormFactor } from '@/core/layout/useLayout';
import { getInertProps } from '@/platform/getInertProps';
import { createAlertModule } from '@/ui/dialogs/createAlertModule';
import { dismissParentModalWithDelay } from '@/ui/dialogs/dismissParentModalWithDelay';
import { reopenOnReturn } from '@/ui/dialogs/ModalWindow';
import type { ModalHandle } from '@/ui/dialogs/withModal';
import { CardWindow } from '@/ui/drawers/CardWindow';
import { PopoverModal } from '@/ui/popovers/PopoverModal';
import { View } from '@/ui/primitives';
import { ExpandedPostAlert } from '../view/ExpandedPostAlert';
import type { MentionSuggestionProps } from './EditorMentionBar';
import { ExpandedPostCommentEditModal } from './ExpandedPostCommentEditModal';
import { ExpandedPostCommentMoreMenu } from './ExpandedPostCommentMoreMenu';
import { ExpandedPostCommentView } from './ExpandedPostCommentView';
import { type CommentEditingProps, useCommentEditing } from './useCommentEditing';

type CommentWithMenuProps = CommentEditingProps &
  MentionSuggestionProps & {
    onPressMention: (username: string) => void;
    /** Called when the comment's text field receives focus. */
    onBeginEditing: () => void;
    userHashid?: string;
  };

/** A comment. Its author and the board's editors also see a menu for editing and deleting it. */
export function ExpandedPostCommentWithMenuView({
  canShowCommentMenu,
  ...props
}: CommentWithMenuProps & { canShowCommentMenu: boolean }) {
  const isTablet = useFormFactor() === 'tablet';
  if (!canShowCommentMenu) {
    return (
      <ExpandedPostCommentView comment={props.comment} onPressMention={props.onPressMention} />
    );
  }
  return isTablet ? <TabletComment {...props} /> : <PhoneComment {...props} />;
}

// Alerts must appear in the menu's window, on top of the menu. All comments can share this module, because only one
// menu is open at a time.
const phoneAlerts = createAlertModule();

/** On phones, the comment's menu opens in its own window, with the editor and all alerts on top of it. */
function PhoneComment(props: CommentWithMenuProps) {
  const { comment, onPressMention } = props;
  const editing = useCommentEditing(props, phoneAlerts.AlertModule);
  // The user may have started to edit the comment in the tablet's layout.
  const [isMenuShown, setIsMenuShown] = useState(editing.isEditing);
  const hideMoreMenu = () => setIsMenuShown(false);

  return (
    <>
      <ExpandedPostCommentView
        comment={comment}
        onPressMention={onPressMention}
        shouldShowMoreMenu
        onPressMore={() => setIsMenuShown(true)}
      />
      <CardWindow
        visible={isMenuShown}
        duration={isMenuShown ? 300 : 150}
        onRequestClose={editing.isEditing ? editing.endEditing : hideMoreMenu}
        // If the user is editing the comment, reopen the editor when they return. Closing it would discard the text.
        onCovered={editing.isEditing ? reopenOnReturn : hideMoreMenu}
        overlay={
          <>
            <ExpandedPostCommentEditModal
              visible={editing.isEditing}
              onRequestClose={editing.endEditing}
              comment={comment}
              editingCommentBody={editing.editingCommentBody}
              setEditingCommentBody={editing.setEditingCommentBody}
              onUpdateCommentBody={() => editing.update(hideMoreMenu)}
              isUpdating={editing.isUpdating}
              userHashid={props.userHashid}
              onSendMentionQuery={props.onSendMentionQuery}
              isFetchingMentionSuggestions={props.isFetchingMentionSuggestions}
              mentionSuggestions={props.mentionSuggestions}
            />
            <phoneAlerts.AlertDialogContainer />
          </>
        }
      >
        <View {...getInertProps(editing.isEditing)}>
          <ExpandedPostCommentMoreMenu
            onPressEdit={editing.beginEditing}
            onPressDelete={() => editing.askToDelete(hideMoreMenu)}
          />
        </View>
      </CardWindow>
    </>
  );
}

/** On tablets, the comment's menu opens in a popover, and the user edits the comment in place. */
function TabletComment(props: CommentWithMenuProps) {
  const { comment, onPressMention } = props;
  const menu = useRef<ModalHandle>(null);
  const [isMenuShown, setIsMenuShown] = useState(false);
  const editing = useCommentEditing(props, ExpandedPostAlert);

  if (editing.isEditing) {
    return (
      <ExpandedPostCommentView
        editing
        comment={comment}
        editingCommentBody={editing.editingCommentBody}
        setEditingCommentBody={editing.setEditingCommentBody}
        onBeginEditing={props.onBeginEditing}
        onCommitEditing={() => editing.update()}
        onCancelEditing={editing.endEditing}
        isCommitting={editing.isUpdating}
        userHashid={props.userHashid}
        onSendMentionQuery={props.onSendMentionQuery}
        isFetchingMentionSuggestions={props.isFetchingMentionSuggestions}
        mentionSuggestions={props.mentionSuggestions}
      />
    );
  }
  return (
    <ExpandedPostCommentView
      comment={comment}
      onPressMention={onPressMention}
      shouldShowMoreMenu
      onPressMore={() => setIsMenuShown(true)}
      renderMoreMenuButton={({ children }) => (
        <PopoverModal
          ref={menu}
          visible={isMenuShown}
          onDismiss={() => setIsMenuShown(false)}
          arrangement={{ position: 'leading', alignment: 'center' }}
          autoShiftY
          PopoverContent={
            <ExpandedPostCommentMoreMenu
              onPressEdit={() => {
                setIsMenuShown(false);
                editing.beginEditing();
              }}
              onPressDelete={() =>
                void dismissParentModalWithDelay(
                  () => menu.current?.dismissDialog(),
                  () => editing.askToDelete(),
                )
              }
            />
          }
        >
          {children}
        </PopoverModal>
      )}
    />
  );
}
