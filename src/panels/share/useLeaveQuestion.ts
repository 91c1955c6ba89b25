import { useQueryClient } from '@tanstack/react-query';
import { useWallOperations } from '@/api/boards/useWallOperations';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { delayVisualFeedback } from '@/core/delayVisualFeedback';
import { useTranslation } from '@/i18n/IntlProvider';
import type { AlertActions, AlertOptions } from '@/ui/dialogs/BaseDialog';
import { useShowGenericErrorAlert } from '@/ui/dialogs/useShowGenericErrorAlert';

const queryKey = [DashboardQueryKey.getDashboardWalls];

/**
 * Asks a member whether to leave a board for good, and lets them. The board can be gone before the answer comes, and the
 * view that asked with it: `onLeft` must not need that view.
 */
export function useLeaveQuestion(wallId: number, onLeft: () => void): AlertOptions {
  const { __ } = useTranslation();
  const queryClient = useQueryClient();
  const { leaveWall } = useWallOperations();
  const showGenericErrorAlert = useShowGenericErrorAlert();

  function leave({ setLoading, dismissDialog }: AlertActions) {
    setLoading(true);
    leaveWall(
      { wallId },
      {
        outliveView: true,
        onSuccess() {
          onLeft();
          dismissDialog();
        },
        onError: (error) => showGenericErrorAlert(undefined, error),
        onSettled() {
          setLoading(false);
          // Also after a failure, since only the answer may be lost. The board takes its menu along: that closes first.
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
