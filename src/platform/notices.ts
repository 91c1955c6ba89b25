import {
  AndroidImportance,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import type { Notice } from './noticeTypes';

/** Has notifications show while the app is open as well; the system would keep them back. */
export const showNoticesInFront = () =>
  setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: true,
      shouldSetBadge: true,
    }),
  });

/** Makes the channel of the app's own notices on Android, or brings it up to date. */
export const prepareNotices = () =>
  setNotificationChannelAsync('default', {
    name: 'default',
    importance: AndroidImportance.MAX,
    vibrationPattern: [0, 250, 250, 250],
  });

/** Shows a notification of the app's own at once. Without permission nothing happens. */
export const showNotice = (notice: Notice) =>
  scheduleNotificationAsync({
    content: { ...notice, launchImageName: '/apps/assets/notification_icon.png' },
    trigger: null,
  });
