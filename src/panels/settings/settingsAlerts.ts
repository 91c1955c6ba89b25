import { failureText } from '@/core/failureText';
import { createAlertModule } from '@/ui/dialogs/createAlertModule';
import { createNotificationModule } from '@/ui/notifications/createNotificationModule';

// The settings need their own notifications and alerts, because the app's would be hidden behind them.
export const {
  NotificationContainer: SettingsNotificationContainer,
  NotificationModule: SettingsNotifications,
} = createNotificationModule();

export const { AlertDialogContainer: SettingsAlertContainer, AlertModule: SettingsAlerts } =
  createAlertModule();

export const showSettingsFailure = (failure?: unknown) =>
  SettingsNotifications.show({ text: failureText(failure), icon: 'warning' });

/** Shows the error of a failed React Query `refetch`, which resolves with the error instead of rejecting. */
export async function showLoadFailure(request: Promise<{ error: unknown }>) {
  const { error } = await request;
  if (error) showSettingsFailure(error);
}
