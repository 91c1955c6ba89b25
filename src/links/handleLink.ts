import { isUserContentUrl } from '@/api/boards/wallUrl';
import { isServiceHost } from '@/core/connection/isServiceHost';
import { devModeConfigurator } from '@/core/devMode';
import { getAppSlice } from '@/core/requests/hostAndHeaders';
import { Servers } from '@/core/Servers';
import { clearRequestAccess, requestAccess } from '@/core/store/appActions';
import { getStore } from '@/core/store/store';
import { createSameUserCheck, waitForScreenExit, whileSameUser } from '@/core/whileSameScreen';
import { isCurrentScreen, isSignedIn } from './linkScreens';

export type PendingLink = { text: string; isSameUser: () => boolean; isDone: boolean };
let newestLink: PendingLink | undefined;

export const getPendingLink = () =>
  newestLink && !newestLink.isDone && newestLink.isSameUser() ? newestLink : undefined;

/**
 * Reopens the link that was loading when the user's session expired. Called when they have signed in again. Does
 * nothing if they have opened a newer link since, or if `saveReturnUrl` has saved another link.
 */
export function reopenLink(link: PendingLink) {
  if (link === newestLink && !getAppSlice().requestAccess.url) void handleLink(link.text);
}

/**
 * After a sign-in, opens the link that `saveReturnUrl` saved. Does this only once per user, because a page that
 * requires yet another sign-in would otherwise reopen forever.
 */
export function openReturnUrl() {
  const { user, requestAccess: saved } = getAppSlice();
  if (!saved.url || saved.followedBy === user?.id) return;
  getStore().dispatch(requestAccess(saved.flowType, saved.url, user?.id));
  void handleLink(saved.url);
}

/** Opens a link from another app, a notification or a scanned code. */
export async function handleLink(text: string): Promise<void> {
  const link = { text, isSameUser: createSameUserCheck(), isDone: false };
  // The user has opened a newer link, so don't open the saved one after the next sign-in. Redirects during a sign-in
  // don't count as newer links.
  if (!isPartOfSignIn(text)) {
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
      // If the user's session expires during this import, `whileSameUser` never resolves. The link stays pending and
      // opens again after the next sign-in.
      const { openURL } = await (isSignedIn() ? whileSameUser(router) : router);
      await openURL(text);
      // The link may have opened the page for requesting access. In that case, keep it pending until the user leaves
      // that page. If their session expires there, the link opens again after the next sign-in.
      if (isAccessPageOpen()) await waitForScreenExit();
    }
  } catch (error) {
    console.warn('[Links] Failed to open a link:', error);
  }
  link.isDone = true;
}

/**
 * Returns whether a link is part of signing in, such as the redirect from a sign-in provider. The browser passes these
 * links to the app, too. Always returns false if the user is already signed in.
 */
export const isPartOfSignIn = (text: string) =>
  !isSignedIn() && isServiceHost(text) && !isUserContentUrl(text) && /\/o?auth\//.test(text);

/** Returns whether the user is on the page for requesting access to a restricted board. */
const isAccessPageOpen = () =>
  isCurrentScreen('BlankScreen', ({ page }) => Boolean(page?.startsWith('access')));

/** Returns the one-time token from a support link. Developers open such links to sign in as another user. */
function getSupportToken(text: string): string | null {
  if (!URL.canParse(text)) return null;
  const { hostname, pathname, searchParams } = new URL(text);
  const isLogin = pathname === '/_/mobile_login_as_user' && isSupportedCorkelHost(hostname);
  return isLogin ? searchParams.get('token') : null;
}

/** Returns whether to accept a support link from this host. Subdomains are accepted only on the staging server. */
function isSupportedCorkelHost(hostname: string): boolean {
  const roots = Object.values(Servers).map(({ rootHostName }) => rootHostName);
  const { rootHostName: staging } = Servers.staging;
  // In a production build, some of the servers' host names are empty. Don't accept a link that matches an empty name.
  return (
    hostname !== '' &&
    (roots.includes(hostname) || (staging !== '' && hostname.endsWith(`.${staging}`)))
  );
}
