import { useQueryClient } from '@tanstack/react-query';
import { useWallOperations } from '@/api/boards/useWallOperations';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { navigate } from '@/core/navigation/service';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import type { AlertActions } from '@/ui/dialogs/BaseDialog';
import { useShowGenericErrorAlert } from '@/ui/dialogs/useShowGenericErrorAlert';
import { leaveQuestion } from './leaveQuestion';

/** Lets a member leave the open board for good, after a question. */
export function useLeaveBoard({ wallId, closePanel }: { wallId: number; closePanel: () => void }) {
  const queryClient = useQueryClient();
  const { leaveWall } = useWallOperations();
  const showGenericErrorAlert = useShowGenericErrorAlert();

  function leave({ setLoading, dismissDialog }: AlertActions) {
    setLoading(true);
    leaveWall(
      { wallId },
      {
        onSettled: () => setLoading(false),
        onSuccess() {
          closePanel();
          navigate('DashboardContainer', {});
          void queryClient.invalidateQueries({ queryKey: [DashboardQueryKey.getDashboardWalls] });
          dismissDialog();
        },
        onError: (error) => showGenericErrorAlert(undefined, error),
      },
    );
  }

  return function confirmCollaboratorResignation() {
    AlertModule.showAlert({ ...leaveQuestion(leave), buttonAxis: 'horizontal' });
  };
}
