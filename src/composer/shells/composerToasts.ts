import { createNotificationModule } from '@/ui/notifications/createNotificationModule';

/** The composer's own toasts. They are mounted in the composer's window, which would cover the app's toasts. */
export const { NotificationContainer, NotificationModule } = createNotificationModule();
