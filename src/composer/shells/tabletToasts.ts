import { createNotificationModule } from '@/ui/notifications/createNotificationModule';

export const { NotificationContainer, NotificationModule } = createNotificationModule();
