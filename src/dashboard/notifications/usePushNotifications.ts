import { useEffect } from 'react';
import { getLaunchMessage, onOpenedMessage } from '@/platform/push';
import type { PushMessage } from '@/platform/pushTypes';

type OnOpen = (data: NonNullable<PushMessage['data']>) => void;

/** Calls `onOpen` for each notification that the user taps, including the one that launched the app. */
export function usePushNotifications(onOpen: OnOpen) {
  useEffect(() => {
    let lastId: string | undefined;
    const open = ({ messageId, data }: PushMessage) => {
      // The notification that launched the app can be reported twice, so ignore the second report.
      if (messageId !== undefined && messageId === lastId) return;
      lastId = messageId;
      if (data) onOpen(data);
    };
    const launchMessage = getLaunchMessage();
    if (launchMessage) open(launchMessage);
    return onOpenedMessage(open);
  }, [onOpen]);
}
