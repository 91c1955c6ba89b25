import type { LocalNotification } from './localNotificationTypes';

/** Browsers always show notifications, even while the page is open. */
export const enableForegroundNotifications = () => {};

export const createNotificationChannel = async () => {};

export async function showLocalNotification({ title, body, data }: LocalNotification) {
  // `Notification` is missing if the page was loaded from another machine over plain HTTP.
  const isAllowed = 'Notification' in window && Notification.permission === 'granted';
  if (isAllowed) new Notification(title, { body, data });
}
