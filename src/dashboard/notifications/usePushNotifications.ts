import { useEffect } from 'react';
import { getLaunchNotification, onNotificationTap } from '@/platform/push';
import type { TappedNotification } from '@/platform/pushTypes';

type OnOpen = (data: NonNullable<TappedNotification['data']>) => void;

/** Calls `onOpen` for each notification that the user taps, including the one that launched the app. */
export function usePushNotifications(onOpen: OnOpen) {
  useEffect(() => {
    let lastId: string | undefined;
    const open = ({ messageId, data }: TappedNotification) => {
      // The notification that launched the app can be reported twice, so ignore the second report.
      if (messageId !== undefined && messageId === lastId) return;
      lastId = messageId;
      if (data) onOpen(data);
    };
    const launchMessage = getLaunchNotification();
    if (launchMessage) open(launchMessage);
    return onNotificationTap(open);
  }, [onOpen]);
}
