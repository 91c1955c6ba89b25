import type { ReactNode } from 'react';
import { fetchAndRead } from '@/core/connection/fetchAndRead';
import { headers } from '@/core/requests/hostAndHeaders';
import { handleLink } from '@/links/handleLink';
import type { TappedNotification } from '@/platform/pushTypes';
import { useNotificationTokenRegistration } from './useNotificationTokenRegistration';
import { usePushNotifications } from './usePushNotifications';

/**
 * Registers the device for notifications while the dashboard is mounted. When the user taps a notification, opens its
 * link.
 */
export function AuthWrapper({ children }: { children: ReactNode }) {
  useNotificationTokenRegistration();
  usePushNotifications(openNotificationLink);
  return children;
}

function openNotificationLink({
  uri,
  success_uri: successUri,
}: NonNullable<TappedNotification['data']>) {
  // Ignore the notifications that the app creates itself. They contain only a board's address, not a full URL.
  if (typeof uri !== 'string' || !URL.canParse(uri)) return;
  void handleLink(uri);
  if (typeof successUri === 'string') void reportOpened(successUri);
}

async function reportOpened(address: string) {
  try {
    await fetchAndRead(address, { method: 'POST', headers: headers() }, () => {});
  } catch (error) {
    console.warn('[Push] Failed to report an opened notification:', error);
  }
}
