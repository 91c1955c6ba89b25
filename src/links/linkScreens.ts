import type { AuthScreenType } from '@/core/navigation/authScreens';
import type { RootStackParams, RouteName } from '@/core/navigation/routes';
import { navigate, navigationRef, push, resetTo } from '@/core/navigation/service';
import { showMessage } from '@/core/requests/alerts';
import { getApp } from '@/core/requests/identity';
import { clearRequestAccess } from '@/core/store/appActions';
import { getStore } from '@/core/store/store';
import { __ } from '@/i18n/runtime';

// The screens that a link can lead to, for whoever is signed in or not.

export const isSignedIn = () => Boolean(getApp().user?.id);

export function openAuthScreen(type: AuthScreenType): void {
  if (!isSignedIn()) return navigate('LoginEmailScreen', { loginMode: 'auth', type });
  void showMessage(
    __('Looks like you followed a login or signup link, but you are already logged in.'),
    __('You are already logged in'),
  );
}

/** Whether a link has nothing more to open: of two quick taps the second finds what the first has opened. */
export function isInFront<Name extends RouteName>(
  name: Name,
  isSame: (params: NonNullable<RootStackParams[Name]>) => boolean,
): boolean {
  const front = navigationRef.current?.getCurrentRoute();
  return front?.name === name && isSame(front.params as NonNullable<RootStackParams[Name]>);
}

export type AccessPage = 'accessUser' | 'accessGuest';

/** The page of a closed board, on which somebody can ask to be let in or give the password. */
export const accessPage = (
  uri: string,
  page: AccessPage = isSignedIn() ? 'accessUser' : 'accessGuest',
) => ({ page, title: __('Request access'), canGoForward: true, uri });

export function openRequestAccess(uri: string, page?: AccessPage): void {
  if (isInFront('BlankScreen', (shown) => shown.uri === uri)) return;
  push('BlankScreen', accessPage(uri, page));
}

export const openJoinByQRCode = () => navigate('ScanScreen', { guest: !isSignedIn() });

export function openDashboardScreen(initialLibrarySlug?: string): void {
  if (isSignedIn()) {
    // What somebody has signed in for is forgotten once it has opened.
    getStore().dispatch(clearRequestAccess());
    resetTo('DashboardContainer', { initialLibrarySlug, animationDisabled: true });
  } else {
    void showMessage(__('Sorry you must be logged in to access the dashboard screen.'));
  }
}
