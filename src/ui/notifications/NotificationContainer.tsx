import { createNotificationModule } from './createNotificationModule';
import type { NotificationOptions } from './NotificationItem';

const { NotificationContainer, NotificationModule } = createNotificationModule();

/** Mount this once, around the app. A separate window needs its own module: see `createNotificationModule`. */
export { NotificationContainer };

export default NotificationModule;

/** Shows a toast to confirm an action. The icon defaults to a check mark. */
export const showNotification = (options: NotificationOptions) =>
  NotificationModule.show({ icon: 'checkmark', ...options });
