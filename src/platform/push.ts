import {
  addNotificationResponseReceivedListener,
  AndroidImportance,
  clearLastNotificationResponse,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  type NotificationResponse,
  requestPermissionsAsync,
  setNotificationChannelAsync,
  setNotificationChannelGroupAsync,
} from 'expo-notifications';
import type { PushMessage } from './pushTypes';

const channel = 'corkel_android_fcm';

/** Asks whether notifications may be shown. Whoever has answered before is not asked again. */
export async function requestPushPermission(): Promise<boolean> {
  const { granted } = await requestPermissionsAsync({
    ios: { allowAlert: true, allowBadge: true, allowSound: true },
  });
  return granted;
}

/** Makes this device ready for notifications, and tells the name under which it gets them. */
export async function preparePush(): Promise<string> {
  // Both do nothing on iOS.
  await setNotificationChannelGroupAsync(channel, { name: 'Corkel' });
  await setNotificationChannelAsync(channel, {
    name: 'Corkel Notifications',
    description: 'Default channel for Corkel notifications',
    importance: AndroidImportance.MAX,
    groupId: channel,
    enableLights: true,
    enableVibrate: true,
    showBadge: true,
  });
  const { data } = await getDevicePushTokenAsync();
  return data;
}

function messageOf({ notification }: NotificationResponse): PushMessage {
  const { identifier, content } = notification.request;
  // It would otherwise count as the one that opened the app for as long as the app runs.
  clearLastNotificationResponse();
  return { messageId: identifier, data: content.data };
}

export function getLaunchMessage(): PushMessage | undefined {
  const response = getLastNotificationResponse();
  return response ? messageOf(response) : undefined;
}

export function onOpenedMessage(listener: (message: PushMessage) => void): () => void {
  const subscription = addNotificationResponseReceivedListener((response) =>
    listener(messageOf(response)),
  );
  return () => subscription.remove();
}
