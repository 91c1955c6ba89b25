import type { AuthScreenType } from '@/core/navigation/authScreens';
import type { RootStackParams, RouteName } from '@/core/navigation/routes';
import { navigate, navigationRef, push, resetTo } from '@/core/navigation/service';
import { showMessage } from '@/core/requests/alerts';
import { getAppSlice } from '@/core/requests/hostAndHeaders';
import { clearRequestAccess } from '@/core/store/appActions';
import { getStore } from '@/core/store/store';
import { __ } from '@/i18n/runtime';

export const isSignedIn = () => Boolean(getAppSlice().user?.id);

export function openAuthScreen(type: AuthScreenType): void {
  if (!isSignedIn()) return navigate('LoginEmailScreen', { loginMode: 'auth', type });
  void showMessage(
    __('Looks like you followed a login or signup link, but you are already logged in.'),
    __('You are already logged in'),
  );
}

/**
 * Returns whether the current screen already shows the same board or page. Check this before opening a screen, so that
 * a double tap on a link doesn't open it twice.
 */
export function isCurrentScreen<Name extends RouteName>(
  name: Name,
  isSame: (params: NonNullable<RootStackParams[Name]>) => boolean,
): boolean {
  const currentRoute = navigationRef.current?.getCurrentRoute();
  return (
    currentRoute?.name === name && isSame(currentRoute.params as NonNullable<RootStackParams[Name]>)
  );
}

export type AccessPage = 'accessUser' | 'accessGuest';

/** Returns the params for the page where the user can request access to a restricted board or enter its password. */
export const getAccessPageParams = (
  uri: string,
  page: AccessPage = isSignedIn() ? 'accessUser' : 'accessGuest',
) => ({ page, title: __('Request access'), canGoForward: true, uri });

export function openRequestAccess(uri: string, page?: AccessPage): void {
  if (isCurrentScreen('BlankScreen', (shown) => shown.uri === uri)) return;
  push('BlankScreen', getAccessPageParams(uri, page));
}

export const openJoinByQRCode = () => navigate('ScanScreen', { guest: !isSignedIn() });

export function openDashboardScreen(initialLibrarySlug?: string): void {
  if (isSignedIn()) {
    // The user has moved on to the dashboard, so don't open the saved link after the next sign-in.
    getStore().dispatch(clearRequestAccess());
    resetTo('DashboardContainer', { initialLibrarySlug, animationDisabled: true });
  } else {
    void showMessage(__('Sorry you must be logged in to access the dashboard screen.'));
  }
}
