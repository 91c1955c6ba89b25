import { isUserContentUrl } from '@/api/boards/wallUrl';

type PageKind = 'profile' | 'user' | 'accessUser' | 'accessGuest';

/** What the app does when a page navigates to another URL. */
export type PageAction =
  | 'open board'
  | 'log in'
  | 'sign up'
  | 'switch user'
  | 'access requested'
  | 'access refused'
  | 'delete account'
  | 'load here'
  | 'open next page'
  | 'first screen'
  | undefined;

type Page = {
  kind: string;
  shownUrl?: string;
  isTablet: boolean;
  /**
   * Whether the web view has visited another site. That site may have caused this navigation, and must not be able to
   * sign the user in or out.
   */
  hasVisitedOtherSite: boolean;
  /**
   * Whether the user has already signed in to open this page. If the page still asks for a login, the account has no
   * access.
   */
  hasSignedInForPage: boolean;
};

export function getPageAction(
  url: string,
  { kind, shownUrl, isTablet, hasVisitedOtherSite, hasSignedInForPage }: Page,
): PageAction {
  // On this page, the owner approves a request for access, so don't open the board over it.
  if (url.includes('/_/approve')) return undefined;
  switch (kind as PageKind) {
    case 'accessGuest':
      if (hasVisitedOtherSite || isUserContentUrl(url)) return 'open board';
      if (url.includes('login')) return 'log in';
      return url.includes('signup') ? 'sign up' : 'open board';
    case 'accessUser':
      if (hasVisitedOtherSite) return 'open board';
      if (url.includes('_/request_confirmed')) return 'access requested';
      if (isUserContentUrl(url)) return 'open board';
      if (url.includes('auth/switch')) return 'switch user';
      if (url.includes('auth/login')) return hasSignedInForPage ? 'access refused' : 'switch user';
      if (url.includes('/settings')) return getSettingsAction(url, shownUrl, isTablet);
      return url.includes('/people') ? undefined : 'open board';
    case 'profile':
    case 'user':
      // When the user returns from a board, the web view reloads the board's URL. Ignore this, or the board would open
      // again.
      return url === shownUrl ? undefined : 'open board';
    default:
      return url.includes('/dashboard') && !hasVisitedOtherSite ? 'first screen' : undefined;
  }
}

function getSettingsAction(
  url: string,
  shownUrl: string | undefined,
  isTablet: boolean,
): PageAction {
  if (url === shownUrl) return undefined;
  if (url.includes('/delete')) return 'delete account';
  const canLoadHere = isTablet || url.endsWith('/settings') || url.includes('#');
  return canLoadHere ? 'load here' : 'open next page';
}
