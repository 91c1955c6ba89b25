import { failureText } from '@/core/failureText';
import { createAlertModule } from '@/ui/dialogs/createAlertModule';
import { createNotificationModule } from '@/ui/notifications/createNotificationModule';

// The app's own toasts and alerts lie under the settings' windows.
export const {
  NotificationContainer: SettingsNotificationContainer,
  NotificationModule: SettingsNotifications,
} = createNotificationModule();

export const { AlertDialogContainer: SettingsAlertContainer, AlertModule: SettingsAlerts } =
  createAlertModule();

/** For what the settings ask the service and do not get. */
export const showSettingsFailure = (failure?: unknown) =>
  SettingsNotifications.show({ text: failureText(failure), icon: 'warning' });

/** For a catalogue that somebody waits for. */
export async function tellFailure(catalogue: Promise<{ error: unknown }>) {
  const { error } = await catalogue;
  if (error) showSettingsFailure(error);
}
