import { isUserContentUrl } from '@/api/boards/wallUrl';
import { isOwnHost } from '@/core/connection/ownHosts';
import { devModeConfigurator } from '@/core/devMode';
import { getAppSlice } from '@/core/requests/identity';
import { Servers } from '@/core/Servers';
import { clearRequestAccess, requestAccess } from '@/core/store/appActions';
import { getStore } from '@/core/store/store';
import { createSameUserCheck, waitForScreenExit, whileSameUser } from '@/core/whileHere';
import { isCurrentScreen, isSignedIn } from './linkScreens';

export type PendingLink = { text: string; isSameUser: () => boolean; isDone: boolean };
let newestLink: PendingLink | undefined;

/** Returns the link that is being opened for the current user, if any. */
export const getPendingLink = () =>
  newestLink && !newestLink.isDone && newestLink.isSameUser() ? newestLink : undefined;

/** Opens a link again after the user had to sign in, unless there is a newer link or one saved for the sign-in. */
export function reopenLink(link: PendingLink) {
  if (link === newestLink && !getAppSlice().requestAccess.url) void handleLink(link.text);
}

/**
 * After a sign-in, opens the link that `saveReturnUrl` saved, but only once per user. Otherwise, a page that requires
 * another sign-in would open again and again.
 */
export function openReturnUrl() {
  const { user, requestAccess: saved } = getAppSlice();
  if (!saved.url || saved.followedBy === user?.id) return;
  getStore().dispatch(requestAccess(saved.flowType, saved.url, user?.id));
  void handleLink(saved.url);
}

/** Opens a link from outside: from another app, a notification or a scanned code. */
export async function handleLink(text: string): Promise<void> {
  const link = { text, isSameUser: createSameUserCheck(), isDone: false };
  // This link replaces an earlier one, and the one saved for the next sign-in.
  if (!isSignInLink(text)) {
    newestLink = link;
    if (text !== getAppSlice().requestAccess.url) getStore().dispatch(clearRequestAccess());
  }
  try {
    const token = devModeConfigurator.devModeEnabled && getSupportToken(text);
    if (token) {
      const { logInAsUser } = await import('./supportLogin');
      await logInAsUser(token);
    } else {
      const router = import('./linkRouter');
      // If the user's session turns out to have expired, stop here. The link opens again after the next sign-in.
      const { openURL } = await (isSignedIn() ? whileSameUser(router) : router);
      await openURL(text);
      // If the board is restricted, the page for requesting access is open now. The link counts as pending until the user
      // leaves that page.
      if (isAccessPageOpen()) await waitForScreenExit();
    }
  } catch (error) {
    console.warn('[Links] a link could not be followed:', error);
  }
  link.isDone = true;
}

/**
 * Returns whether a link is part of a guest's sign-in. The browser also passes the redirect from a sign-in provider to
 * the app as a link.
 */
export const isSignInLink = (text: string) =>
  !isSignedIn() && isOwnHost(text) && !isUserContentUrl(text) && /\/o?auth\//.test(text);

/** Returns whether the page for a restricted board is open, where the user can enter a password or request access. */
const isAccessPageOpen = () =>
  isCurrentScreen('BlankScreen', ({ page }) => Boolean(page?.startsWith('access')));

/** Returns the one-time token in a support link, which signs a developer in as another user. */
function getSupportToken(text: string): string | null {
  if (!URL.canParse(text)) return null;
  const { hostname, pathname, searchParams } = new URL(text);
  const isLogin = pathname === '/_/mobile_login_as_user' && isSupportedCorkelHost(hostname);
  return isLogin ? searchParams.get('token') : null;
}

/** Returns whether a support link may have this host. Subdomains are allowed only on the staging server. */
function isSupportedCorkelHost(hostname: string): boolean {
  const roots = Object.values(Servers).map(({ rootHostName }) => rootHostName);
  const { rootHostName: staging } = Servers.staging;
  // A production build can leave these host names empty.
  return (
    hostname !== '' &&
    (roots.includes(hostname) || (staging !== '' && hostname.endsWith(`.${staging}`)))
  );
}
