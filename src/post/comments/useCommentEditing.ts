import { type Dispatch, type SetStateAction, useState } from 'react';
import { showMessage } from '@/core/requests/alerts';
import { useTranslation } from '@/i18n/IntlProvider';
import { unsavedEdits } from '@/surface/responses/commentDrafts';
import type { AlertModule } from '@/ui/dialogs/createAlertModule';
import { useShowGenericErrorAlert } from '@/ui/dialogs/useShowGenericErrorAlert';
import { warningSign } from '@/ui/dialogs/warningSign';
import type { MentionValue } from '@/ui/mentions/mentionValue';
import type { PostComment, RequestCallbacks } from '../presenter/expandedPost';
import { getEditableValue } from './commentPayload';

export type CommentEditingProps = {
  comment: PostComment;
  onUpdateCommentBody: (body: MentionValue, callbacks: RequestCallbacks) => void;
  onConfirmDelete: (callbacks: RequestCallbacks) => void;
  /** The comment that the user is editing, which might not be this one. */
  editingCommentId?: number;
  setEditingCommentId: Dispatch<SetStateAction<number | undefined>>;
};

/** Lets the user edit and delete a comment. Keeps the typed text until the service has accepted it. */
export function useCommentEditing(
  {
    comment,
    onUpdateCommentBody,
    onConfirmDelete,
    editingCommentId,
    setEditingCommentId,
  }: CommentEditingProps,
  alerts: AlertModule,
) {
  const { __ } = useTranslation();
  const showGenericErrorAlert = useShowGenericErrorAlert(alerts);
  const getLatestText = () => unsavedEdits.get(comment.id) ?? getEditableValue(comment);
  const [editingCommentBody, setEditingCommentBody] = useState(getLatestText);
  const [isUpdating, setIsUpdating] = useState(false);

  // Close only this comment's editor. When the response arrives, the user may already be editing another comment.
  const closeEditor = () => setEditingCommentId((id) => (id === comment.id ? undefined : id));

  return {
    editingCommentBody,
    setEditingCommentBody(body: MentionValue) {
      unsavedEdits.set(comment.id, body);
      setEditingCommentBody(body);
    },
    isEditing: editingCommentId === comment.id,
    isUpdating,

    beginEditing() {
      setEditingCommentBody(getLatestText());
      setEditingCommentId(comment.id);
    },
    endEditing() {
      // While the text is being saved, keep it, because the service may still refuse it.
      if (!isUpdating) unsavedEdits.delete(comment.id);
      closeEditor();
    },

    update(onUpdated?: () => void) {
      setIsUpdating(true);
      onUpdateCommentBody(editingCommentBody, {
        onSuccess() {
          setIsUpdating(false);
          // The user may have reopened the post in the meantime and typed more.
          if ((unsavedEdits.get(comment.id) ?? editingCommentBody) !== editingCommentBody) return;
          unsavedEdits.delete(comment.id);
          closeEditor();
          onUpdated?.();
        },
        onFailure(failure) {
          setIsUpdating(false);
          // The post may have been closed in the meantime, so show a system alert.
          void showMessage(failure);
        },
      });
    },

    askToDelete(onDeleted?: () => void) {
      alerts.showAlert({
        emojiIcon: warningSign,
        title: __('Delete comment'),
        message: __('Are you sure you want to delete this comment? This cannot be undone!'),
        buttons: [
          { title: __('Cancel') },
          {
            title: __('Okay'),
            style: 'destructive',
            disableDismissDialogOnPress: true,
            onPress({ setLoading, dismissDialog }) {
              setLoading(true);
              onConfirmDelete({
                onSuccess() {
                  dismissDialog();
                  onDeleted?.();
                },
                onFailure: (failure) => showGenericErrorAlert(undefined, failure),
              });
            },
          },
        ],
      });
    },
  };
}
