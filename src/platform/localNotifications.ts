import {
  AndroidImportance,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import type { LocalNotification } from './localNotificationTypes';

/** Also shows notifications while the app is open, which the system doesn't do by default. */
export const enableForegroundNotifications = () =>
  setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: true,
      shouldSetBadge: true,
    }),
  });

/** Android shows no notifications without a channel. */
export const createNotificationChannel = () =>
  setNotificationChannelAsync('default', {
    name: 'default',
    importance: AndroidImportance.MAX,
    vibrationPattern: [0, 250, 250, 250],
  });

/** Does nothing if the user hasn't allowed notifications. */
export const showLocalNotification = (notification: LocalNotification) =>
  scheduleNotificationAsync({
    content: { ...notification, launchImageName: '/apps/assets/notification_icon.png' },
    trigger: null,
  });
