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

/** Creates or updates the Android channel for the app's own notifications. */
export const createNotificationChannel = () =>
  setNotificationChannelAsync('default', {
    name: 'default',
    importance: AndroidImportance.MAX,
    vibrationPattern: [0, 250, 250, 250],
  });

/** Immediately shows a notification from the app itself. Does nothing without permission. */
export const showLocalNotification = (notification: LocalNotification) =>
  scheduleNotificationAsync({
    content: { ...notification, launchImageName: '/apps/assets/notification_icon.png' },
    trigger: null,
  });
