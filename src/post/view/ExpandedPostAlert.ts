import { createAlertModule } from '@/ui/dialogs/createAlertModule';

/** The alerts of an expanded post, which lie over it. */
export const {
  AlertModule: ExpandedPostAlert,
  AlertDialogContainer: ExpandedPostAlertDialogContainer,
} = createAlertModule();
