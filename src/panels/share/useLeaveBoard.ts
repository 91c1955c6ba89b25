import { useQueryClient } from '@tanstack/react-query';
import { leaveWallRequest } from '@/api/boards/wallOperations';
import { accepted } from '@/api/replies/accepted';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { navigate, useRootNavigation } from '@/core/navigation/service';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { whileSamePerson } from '@/core/whileHere';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import type { AlertActions } from '@/ui/dialogs/BaseDialog';
import { useShowGenericErrorAlert } from '@/ui/dialogs/useShowGenericErrorAlert';
import { leaveQuestion } from './leaveQuestion';

/** Lets a member leave the open board for good, after a question. */
export function useLeaveBoard({ wallId, closePanel }: { wallId: number; closePanel: () => void }) {
  const client = useApiClient();
  const queryClient = useQueryClient();
  const navigation = useRootNavigation();
  const showGenericErrorAlert = useShowGenericErrorAlert();

  // A private board closes to whoever leaves it, often before the answer comes: all this must not need the panel.
  async function leave({ setLoading, dismissDialog }: AlertActions) {
    setLoading(true);
    try {
      await whileSamePerson(accepted(client.request(leaveWallRequest, { wallId })));
      closePanel();
      if (navigation.isFocused()) navigate('DashboardContainer', {});
      void queryClient.invalidateQueries({ queryKey: [DashboardQueryKey.getDashboardWalls] });
      dismissDialog();
    } catch (error) {
      showGenericErrorAlert(undefined, error);
    }
    setLoading(false);
  }

  return function confirmCollaboratorResignation() {
    AlertModule.showAlert({ ...leaveQuestion(leave), buttonAxis: 'horizontal' });
  };
}
