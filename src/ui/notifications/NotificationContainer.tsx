import { createNotificationModule } from './createNotificationModule';
import type { NotificationOptions } from './NotificationItem';

const { NotificationContainer, NotificationModule } = createNotificationModule();

/**
 * Mount this once, around the app. These toasts would be hidden behind a separate window, so create another module with
 * `createNotificationModule` for toasts in that window.
 */
export { NotificationContainer };

export default NotificationModule;

/** Shows a toast to confirm an action. */
export const showNotification = (options: NotificationOptions) =>
  NotificationModule.show({ icon: 'checkmark', ...options });
