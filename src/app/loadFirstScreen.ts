import { dashboardNavigationStateQuery } from '@/api/accounts/useDashboardNavigationState';
import { queryClient } from '@/core/queryClient';
import { selectCurrentUser, selectIsUserLoggedIn, selectToken } from '@/core/store/selectors';
import { seenListsQuery } from '@/dashboard/useRestoreSeenLists';
import { loadCatalog } from '@/i18n/loadCatalog';
import { getDeviceLocale } from '@/i18n/locales';
import { stateRestored, store } from './configureStore';
import { signedInScreens, signedOutScreens } from './screens';
import { selectChosenLocale } from './selectChosenLocale';

/**
 * Loads the first screen's code, translations and stored data in parallel. Which screen opens first depends on whether
 * the user is signed in.
 */
export async function loadFirstScreen() {
  await stateRestored;
  const state = store.getState();
  const isLoggedIn = selectIsUserLoggedIn(state);
  const [firstScreen] = isLoggedIn ? signedInScreens : signedOutScreens;
  await Promise.all([
    loadCatalog(selectChosenLocale(state) || getDeviceLocale()),
    isLoggedIn && prefetchHome(selectCurrentUser(state)?.id, selectToken(state)),
    firstScreen?.component.preloadCode(),
  ]);
}

const prefetchHome = (userId: unknown, token: string | null) =>
  Promise.all([
    queryClient.prefetchQuery(dashboardNavigationStateQuery),
    queryClient.prefetchQuery(seenListsQuery(userId, token)),
  ]);
