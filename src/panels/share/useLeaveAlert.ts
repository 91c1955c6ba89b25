import { useQueryClient } from '@tanstack/react-query';
import { useWallOperations } from '@/api/boards/useWallOperations';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { delayVisualFeedback } from '@/core/delayVisualFeedback';
import { useTranslation } from '@/i18n/IntlProvider';
import type { AlertActions, AlertOptions } from '@/ui/dialogs/BaseDialog';
import { useShowGenericErrorAlert } from '@/ui/dialogs/useShowGenericErrorAlert';

const queryKey = [DashboardQueryKey.getDashboardWalls];

/**
 * Returns the alert in which a member can leave a board permanently. The component that opens the alert may unmount
 * before the service responds, because the board disappears from the lists. `onLeft` must still work then.
 */
export function useLeaveAlert(wallId: number, onLeft: () => void): AlertOptions {
  const { __ } = useTranslation();
  const queryClient = useQueryClient();
  const { leaveWall } = useWallOperations();
  const showGenericErrorAlert = useShowGenericErrorAlert();

  function leave({ setLoading, dismissDialog }: AlertActions) {
    setLoading(true);
    leaveWall(
      { wallId },
      {
        runAfterUnmount: true,
        onSuccess() {
          onLeft();
          dismissDialog();
        },
        onError: (error) => showGenericErrorAlert(undefined, error),
        onSettled() {
          setLoading(false);
          // Refresh after a failure too, because the request may have succeeded and only the response was lost. Delay
          // this until the board's menu has closed: the refresh removes the board, and its menu with it.
          delayVisualFeedback(() => void queryClient.invalidateQueries({ queryKey }));
        },
      },
    );
  }

  return {
    emojiIcon: '👋',
    title: __('Leave this corkel?'),
    message: __('You will have to be invited back by an administrator.'),
    buttons: [
      { title: __('Nevermind') },
      {
        title: __('Leave'),
        style: 'destructive',
        disableDismissDialogOnPress: true,
        onPress: leave,
      },
    ],
  };
}
