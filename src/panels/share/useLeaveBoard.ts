import { navigate, useRootNavigation } from '@/core/navigation/service';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { useLeaveQuestion } from './useLeaveQuestion';

/** Lets a member leave the open board for good, after a question, and brings them home. */
export function useLeaveBoard({ wallId, closePanel }: { wallId: number; closePanel: () => void }) {
  const navigation = useRootNavigation();
  const question = useLeaveQuestion(wallId, () => {
    closePanel();
    if (navigation.isFocused()) navigate('DashboardContainer', {});
  });

  return function confirmCollaboratorResignation() {
    AlertModule.showAlert({ ...question, buttonAxis: 'horizontal' });
  };
}
