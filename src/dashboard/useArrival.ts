import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import {
  nothingChosen,
  type DashboardNavigationState,
} from '@/api/accounts/dashboardNavigationState';
import { getUserNamespaceId } from '@/api/accounts/namespaceIds';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import type { ScreenProps } from '@/core/navigation/routes';
import type { StoredUser } from '@/core/store/appState';
import { selectCurrentUser } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/IntlProvider';

export type Arrival = Pick<ScreenProps<'DashboardContainer'>, 'route' | 'navigation'> & {
  isBigScreen: boolean;
};

/** Opens the dashboard where the person means to be. Until it is known where, there is nothing to show. */
export function useArrival(arrival: Arrival) {
  const { isNavigationStateRead } = useDashboardNavigationState();
  const isBeginning = useBeginning(arrival);
  return isNavigationStateRead && !isBeginning;
}

/** Whoever has just signed in begins with the boards of last time, or with their own account. */
function useBeginning({ route, navigation, isBigScreen }: Arrival) {
  const { __ } = useTranslation();
  // The store knows them already: asking the service would hold up the first boards.
  const user = useSelector(selectCurrentUser);
  const { setDashboardNavigationState } = useDashboardNavigationState();
  const { isFromLogin = false, initialLibrarySlug } = route.params ?? {};

  const begin = useEffectEvent((person: StoredUser) => {
    const finish = () => navigation.setParams({ isFromLogin: false });
    // A link tells by itself where to begin.
    if (initialLibrarySlug) return finish();
    setDashboardNavigationState(firstChoice(person, isBigScreen, __('Recents')), {
      onSuccess: finish,
      onError: finish,
    });
  });
  useEffect(() => {
    if (isFromLogin && user) begin(user);
  }, [isFromLogin, user]);
  return isFromLogin;
}

function firstChoice(
  { id, has_recent_corkels: hasRecentCorkels }: StoredUser,
  isBigScreen: boolean,
  recents: string,
): DashboardNavigationState {
  const activeNamespace = getUserNamespaceId(Number(id));
  if (!hasRecentCorkels) return isBigScreen ? { ...nothingChosen, activeNamespace } : nothingChosen;
  return {
    activeNamespace,
    activeGlobalFolder: 'combined_recents',
    activeFolder: { name: recents, id: { type: 'global', value: 'combined_recents' } },
  };
}
