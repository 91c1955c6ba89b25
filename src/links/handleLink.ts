import { devModeConfigurator } from '@/core/devMode';
import { Servers } from '@/core/Servers';

/** Follows a link from outside: one that was opened, tapped in a notification or read from a code. */
export async function handleLink(text: string): Promise<void> {
  try {
    const token = devModeConfigurator.devModeEnabled && supportTokenOf(text);
    if (token) {
      const { logInAsUser } = await import('./logInAsUser');
      await logInAsUser(token);
    } else {
      const { openURL } = await import('./linkRouter');
      await openURL(text);
    }
  } catch (error) {
    console.warn('[Links] a link could not be followed:', error);
  }
}

/** The one-time token with which a developer sees the app as another person does. */
function supportTokenOf(text: string): string | null {
  if (!URL.canParse(text)) return null;
  const { hostname, pathname, searchParams } = new URL(text);
  const isLogin = pathname === '/_/mobile_login_as_user' && isSupportedCorkelHost(hostname);
  return isLogin ? searchParams.get('token') : null;
}

/** Organisations' hosts are none of these. */
function isSupportedCorkelHost(hostname: string): boolean {
  const roots = Object.values(Servers).map(({ rootHostName }) => rootHostName);
  const { rootHostName: staging } = Servers.staging;
  // A product build names no such servers.
  return (
    hostname !== '' &&
    (roots.includes(hostname) || (staging !== '' && hostname.endsWith(`.${staging}`)))
  );
}
