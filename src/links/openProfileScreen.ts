import { nameOf } from '@/core/connection/ownHosts';
import { navigate, push } from '@/core/navigation/service';
import { getTenant, host } from '@/core/requests/identity';
import { pathSegment } from '@/core/rest/pathSegment';
import { __ } from '@/i18n/runtime';
import { isSignedIn } from './linkScreens';

/**
 * Shows a person: on a screen of the app, or on the web page of the site that a link names. Guests have no such screen,
 * and on another site the same name is somebody else's.
 */
export function openProfileScreen(username: string, site = host()): void {
  const isAtHome = nameOf(site) === nameOf(getTenant());
  if (isSignedIn() && isAtHome) navigate('ProfileScreen', { username });
  else openProfilePage(username, site);
}

/** Shows a person's page of the web, to everybody. */
export function openProfilePage(username: string, site?: string): void {
  const uri = profileAddress(username, site);
  push('BlankScreen', { title: __('Profile'), page: 'profile', uri });
}

export const profileAddress = (username: string, site = host()) =>
  `${site}/${pathSegment(username)}`;
