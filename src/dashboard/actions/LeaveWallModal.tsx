import { type Ref, useImperativeHandle } from 'react';
import { delayVisualFeedback } from '@/core/delayVisualFeedback';
import { useTranslation } from '@/i18n/IntlProvider';
import { useLeaveQuestion } from '@/panels/share/useLeaveQuestion';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { showNotification } from '@/ui/notifications/NotificationContainer';

export type LeaveWallModalHandle = { showDialog: () => void; hideDialog: () => void };

type LeaveWallModalProps = {
  ref: Ref<LeaveWallModalHandle>;
  wallId: number;
  /** Closes the menu beneath. */
  dismissParentModal?: () => void;
};

export function LeaveWallModal({ ref, wallId, dismissParentModal }: LeaveWallModalProps) {
  const { __ } = useTranslation();
  const question = useLeaveQuestion(wallId, () => {
    showNotification({ text: __('Left corkel') });
    delayVisualFeedback(() => dismissParentModal?.());
  });
  const { DialogComponent, showDialog, hideDialog } = useAlertDialog(question);
  useImperativeHandle(ref, () => ({ showDialog, hideDialog }));

  return <DialogComponent />;
}
