import { createNotificationModule } from '@/ui/notifications/createNotificationModule';

/** The toasts of the composer lie in its own window, or they would be beneath it. */
export const { NotificationContainer, NotificationModule } = createNotificationModule();
