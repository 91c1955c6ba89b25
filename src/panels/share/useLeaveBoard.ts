import { navigate, useRootNavigation } from '@/core/navigation/service';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { useLeaveAlert } from './useLeaveAlert';

/** Returns a function that asks for confirmation, removes the user from the open board and opens the dashboard. */
export function useLeaveBoard({ wallId, closePanel }: { wallId: number; closePanel: () => void }) {
  const navigation = useRootNavigation();
  const leaveAlert = useLeaveAlert(wallId, () => {
    closePanel();
    if (navigation.isFocused()) navigate('DashboardContainer', {});
  });

  return function confirmCollaboratorResignation() {
    AlertModule.showAlert({ ...leaveAlert, buttonAxis: 'horizontal' });
  };
}
