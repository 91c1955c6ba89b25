import { useQueryClient } from '@tanstack/react-query';
import { useWallOperations } from '@/api/boards/useWallOperations';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { delayVisualFeedback } from '@/core/delayVisualFeedback';
import { useTranslation } from '@/i18n/IntlProvider';
import type { AlertActions, AlertOptions } from '@/ui/dialogs/BaseDialog';
import { useShowGenericErrorAlert } from '@/ui/dialogs/useShowGenericErrorAlert';

const queryKey = [DashboardQueryKey.getDashboardWalls];

/**
 * Returns the alert that asks the user to confirm before leaving a board. `onLeft` must work even after the calling
 * component has unmounted, because the board may disappear from the dashboard before the service responds.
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
          // Refresh the dashboard even after an error: the user may have left the board, and only the response was
          // lost. Wait until the board's menu has closed, because the refresh removes the board together with its menu.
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
