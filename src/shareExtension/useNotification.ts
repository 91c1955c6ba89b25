/*
 * Prepares the notification channel when the component mounts, and returns a function that
 * announces a published post.
 */
import { useEffect } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { createNotificationChannel, showLocalNotification } from '@/platform/localNotifications';

export function useNotification() {
  const { __ } = useTranslation();

  // A failure is only logged, so that sharing goes on without the channel.
  useEffect(() => {
    createNotificationChannel().catch((error) =>
      console.warn('[useNotifcation] initialization error', error),
    );
  }, []);

  // The caller gets the promise and has to handle its rejection.
  return ({ title, address }: { title: string; address: string }) =>
    showLocalNotification({
      title: __('Post published to %{wall}', { wall: title }),
      body: __('Click to edit your post'),
      data: { uri: address },
    });
}
