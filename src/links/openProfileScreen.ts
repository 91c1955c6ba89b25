import { normalizeHost } from '@/core/connection/isServiceHost';
import { navigationRef, push } from '@/core/navigation/service';
import { getTenantHost, host } from '@/core/requests/hostAndHeaders';
import { encodePathSegment } from '@/core/rest/encodePathSegment';
import { __ } from '@/i18n/runtime';
import { isSignedIn } from './linkScreens';

/**
 * Opens a user's profile. Guests see its web page, because the app's own screen requires signing in. Profiles on other
 * sites also open as web pages, because the same username may belong to a different user there.
 */
export function openProfileScreen(username: string, site = host()): void {
  const isOnCurrentSite = normalizeHost(site) === normalizeHost(getTenantHost());
  // The app's own `navigate` would go back to a profile that is already open, and close a board that was opened from
  // there.
  if (isSignedIn() && isOnCurrentSite) navigationRef.navigate('ProfileScreen', { username });
  else openProfilePage(username, site);
}

export function openProfilePage(username: string, site?: string): void {
  const uri = getProfileUrl(username, site);
  push('BlankScreen', { title: __('Profile'), page: 'profile', uri });
}

export const getProfileUrl = (username: string, site = host()) =>
  `${site}/${encodePathSegment(username)}`;
