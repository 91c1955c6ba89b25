import { createAlertModule } from '@/ui/dialogs/createAlertModule';

export const {
  AlertModule: ExpandedPostAlert,
  AlertDialogContainer: ExpandedPostAlertDialogContainer,
} = createAlertModule();
