import { normalizeHost } from '@/core/connection/isServiceHost';
import { navigate, push } from '@/core/navigation/service';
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
  if (isSignedIn() && isOnCurrentSite) navigate('ProfileScreen', { username });
  else openProfilePage(username, site);
}

export function openProfilePage(username: string, site?: string): void {
  const uri = getProfileUrl(username, site);
  push('BlankScreen', { title: __('Profile'), page: 'profile', uri });
}

export const getProfileUrl = (username: string, site = host()) =>
  `${site}/${encodePathSegment(username)}`;
