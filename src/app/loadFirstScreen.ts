import { navigationStateQuery } from '@/api/accounts/useDashboardNavigationState';
import { queryClient } from '@/core/queryClient';
import { selectCurrentUser, selectIsUserLoggedIn, selectToken } from '@/core/store/selectors';
import { seenListsQuery } from '@/dashboard/useSeenLists';
import { loadCatalog } from '@/i18n/loadCatalog';
import { getDeviceLocale } from '@/i18n/locales';
import { stateRestored, store } from './configureStore';
import { signedInScreens, signedOutScreens } from './screens';
import { selectChosenLocale } from './selectChosenLocale';

/** Reads side by side what the first screen is drawn from. The stored state tells who is going to see it. */
export async function loadFirstScreen() {
  await stateRestored;
  const state = store.getState();
  const isLoggedIn = selectIsUserLoggedIn(state);
  const [firstScreen] = isLoggedIn ? signedInScreens : signedOutScreens;
  await Promise.all([
    loadCatalog(selectChosenLocale(state) || getDeviceLocale()),
    isLoggedIn && readHome(selectCurrentUser(state)?.id, selectToken(state)),
    firstScreen?.component.fetch?.(),
  ]);
}

const readHome = (userId: unknown, token: string | null) =>
  Promise.all([
    queryClient.prefetchQuery(navigationStateQuery),
    queryClient.prefetchQuery(seenListsQuery(userId, token)),
  ]);
