import { useEffect } from 'react';
import { getLaunchMessage, onOpenedMessage } from '@/platform/push';
import type { PushMessage } from '@/platform/pushTypes';

type OnOpen = (data: NonNullable<PushMessage['data']>) => void;

/** Tells of each notification that somebody taps, also of the one that has started the app. */
export function usePushNotifications(onOpen: OnOpen) {
  useEffect(() => {
    let lastId: string | undefined;
    const open = ({ messageId, data }: PushMessage) => {
      // The one that starts the app can be told twice.
      if (messageId !== undefined && messageId === lastId) return;
      lastId = messageId;
      if (data) onOpen(data);
    };
    const launchMessage = getLaunchMessage();
    if (launchMessage) open(launchMessage);
    return onOpenedMessage(open);
  }, [onOpen]);
}
