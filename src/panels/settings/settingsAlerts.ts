import { failureText } from '@/core/failureText';
import { createAlertModule } from '@/ui/dialogs/createAlertModule';
import { createNotificationModule } from '@/ui/notifications/createNotificationModule';

// The settings need their own notifications and alerts, because the settings would cover those of the app.
export const {
  NotificationContainer: SettingsNotificationContainer,
  NotificationModule: SettingsNotifications,
} = createNotificationModule();

export const { AlertDialogContainer: SettingsAlertContainer, AlertModule: SettingsAlerts } =
  createAlertModule();

export const showSettingsFailure = (failure?: unknown) =>
  SettingsNotifications.show({ text: failureText(failure), icon: 'warning' });

/** Shows an error if a React Query `refetch` fails. `refetch` doesn't reject, but resolves with the error. */
export async function showLoadFailure(request: Promise<{ error: unknown }>) {
  const { error } = await request;
  if (error) showSettingsFailure(error);
}
