import { useQueryClient } from '@tanstack/react-query';
import { type Ref, useImperativeHandle } from 'react';
import { useWallOperations } from '@/api/boards/useWallOperations';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { delayVisualFeedback } from '@/core/delayVisualFeedback';
import { useTranslation } from '@/i18n/IntlProvider';
import { leaveQuestion } from '@/panels/share/leaveQuestion';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { useShowGenericErrorAlert } from '@/ui/dialogs/useShowGenericErrorAlert';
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
  const queryClient = useQueryClient();
  const { leaveWall } = useWallOperations();
  const showGenericErrorAlert = useShowGenericErrorAlert();

  const { DialogComponent, showDialog, hideDialog } = useAlertDialog(
    leaveQuestion(({ setLoading, dismissDialog }) => {
      setLoading(true);
      leaveWall(
        { wallId },
        {
          onSettled: () => setLoading(false),
          onSuccess: () => {
            showNotification({ text: __('Left corkel') });
            dismissDialog();
            delayVisualFeedback(() => {
              dismissParentModal?.();
              // Last, since the board takes its menu along when it leaves the lists.
              void queryClient.invalidateQueries({
                queryKey: [DashboardQueryKey.getDashboardWalls],
              });
            });
          },
          onError: (error) => showGenericErrorAlert(undefined, error),
        },
      );
    }),
  );
  useImperativeHandle(ref, () => ({ showDialog, hideDialog }));

  return <DialogComponent />;
}
