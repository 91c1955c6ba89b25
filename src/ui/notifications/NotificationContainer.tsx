import { createNotificationModule } from './createNotificationModule';
import type { NotificationOptions } from './NotificationItem';

const { NotificationContainer, NotificationModule } = createNotificationModule();

/**
 * Mount this once, around the app. To show toasts in a separate window, create another module with
 * `createNotificationModule`.
 */
export { NotificationContainer };

export default NotificationModule;

/** Shows a toast to confirm an action. */
export const showNotification = (options: NotificationOptions) =>
  NotificationModule.show({ icon: 'checkmark', ...options });
