import { failureText } from '@/core/failureText';
import { createAlertModule } from '@/ui/dialogs/createAlertModule';
import { createNotificationModule } from '@/ui/notifications/createNotificationModule';

// The app's own notifications and alerts would be hidden behind the settings.
export const {
  NotificationContainer: SettingsNotificationContainer,
  NotificationModule: SettingsNotifications,
} = createNotificationModule();

export const { AlertDialogContainer: SettingsAlertContainer, AlertModule: SettingsAlerts } =
  createAlertModule();

/** Shows a notification that a request has failed. */
export const showSettingsFailure = (failure?: unknown) =>
  SettingsNotifications.show({ text: failureText(failure), icon: 'warning' });

/** Shows an error if the request fails. */
export async function showLoadFailure(request: Promise<{ error: unknown }>) {
  const { error } = await request;
  if (error) showSettingsFailure(error);
}
