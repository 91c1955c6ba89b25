import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import {
  nothingChosen,
  type DashboardNavigationState,
} from '@/api/accounts/dashboardNavigationState';
import { getUserNamespaceId } from '@/api/accounts/namespaceIds';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import type { StoredUser } from '@/core/store/appState';
import { selectCurrentUser } from '@/core/store/selectors';
import type { RootState } from '@/core/store/state';
import { useTranslation } from '@/i18n/IntlProvider';

/** Opens the dashboard where the person means to be. Until it is known where, there is nothing to show. */
export function useArrival(isBigScreen: boolean) {
  const { isNavigationStateRead } = useDashboardNavigationState();
  const hasBegun = useBeginning(isBigScreen);
  return isNavigationStateRead && hasBegun;
}

/** Who has begun already, and goes on where they were: at the start of the app whoever is signed in then. */
let lastToBegin = 0;

/** Whoever has just signed in begins with the boards of last time, or with their own account. */
function useBeginning(isBigScreen: boolean) {
  const { __ } = useTranslation();
  const person = useSelector((state: RootState) => state.person);
  // The store knows them already: asking the service would hold up the first boards.
  const user = useSelector(selectCurrentUser);
  const { setDashboardNavigationState } = useDashboardNavigationState();
  const [hasBegun, setHasBegun] = useState(person === lastToBegin);

  const begin = useEffectEvent((newcomer: StoredUser) => {
    const finish = () => {
      lastToBegin = person;
      setHasBegun(true);
    };
    setDashboardNavigationState(firstChoice(newcomer, isBigScreen, __('Recents')), {
      onSuccess: finish,
      onError: finish,
    });
  });
  useEffect(() => {
    if (!hasBegun && user) begin(user);
  }, [hasBegun, user]);
  return hasBegun;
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
