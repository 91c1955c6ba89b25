import type { ReactNode } from 'react';
import { exchange } from '@/core/connection/exchange';
import { headers } from '@/core/requests/identity';
import { handleLink } from '@/links/handleLink';
import type { PushMessage } from '@/platform/pushTypes';
import { useNotificationTokenRegistration } from './useNotificationTokenRegistration';
import { usePushNotifications } from './usePushNotifications';

/** Lets the service notify whoever is signed in, for as long as the dashboard stands. */
export function AuthWrapper({ children }: { children: ReactNode }) {
  useNotificationTokenRegistration();
  usePushNotifications(follow);
  return children;
}

function follow({ uri, success_uri: successUri }: NonNullable<PushMessage['data']>) {
  // The app's own notices only name their board.
  if (typeof uri !== 'string' || !URL.canParse(uri)) return;
  void handleLink(uri);
  if (typeof successUri === 'string') void reportOpened(successUri);
}

async function reportOpened(address: string) {
  try {
    await exchange(address, { method: 'POST', headers: headers() }, () => {});
  } catch (error) {
    console.warn('[Push] could not tell that a notification was opened:', error);
  }
}
