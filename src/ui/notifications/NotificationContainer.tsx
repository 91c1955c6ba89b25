import { createNotificationModule } from './createNotificationModule';
import type { NotificationOptions } from './NotificationItem';

const { NotificationContainer, NotificationModule } = createNotificationModule();

/** Mounted once around the app. A window of its own that shows toasts makes a further module. */
export { NotificationContainer };

export default NotificationModule;

/** Tells that something was done; a check mark says so unless another icon is given. */
export const showNotification = (options: NotificationOptions) =>
  NotificationModule.show({ icon: 'checkmark', ...options });
