import { type Ref, useImperativeHandle } from 'react';
import { delayVisualFeedback } from '@/core/delayVisualFeedback';
import { useTranslation } from '@/i18n/IntlProvider';
import { useLeaveAlert } from '@/panels/share/useLeaveAlert';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { showNotification } from '@/ui/notifications/NotificationContainer';

export type LeaveWallModalHandle = { showDialog: () => void; hideDialog: () => void };

type LeaveWallModalProps = {
  ref: Ref<LeaveWallModalHandle>;
  wallId: number;
  /** Closes the menu that opened this dialog. */
  dismissParentModal: () => void;
};

export function LeaveWallModal({ ref, wallId, dismissParentModal }: LeaveWallModalProps) {
  const { __ } = useTranslation();
  const alertOptions = useLeaveAlert(wallId, () => {
    showNotification({ text: __('Left corkel') });
    delayVisualFeedback(dismissParentModal);
  });
  const { DialogComponent, showDialog, hideDialog } = useAlertDialog(alertOptions);
  useImperativeHandle(ref, () => ({ showDialog, hideDialog }));

  return <DialogComponent />;
}
