import { useEffect, useEffectEvent } from 'react';
import {
  nothingChosen,
  type DashboardNavigationState,
} from '@/api/accounts/dashboardNavigationState';
import {
  getLibraryNamespaceId,
  getUserNamespaceId,
  isLibraryNamespace,
} from '@/api/accounts/namespaceIds';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useNamespaces } from '@/api/accounts/useNamespaces';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import type { ScreenProps } from '@/core/navigation/routes';
import { useTranslation } from '@/i18n/IntlProvider';
import type { User } from '@/records/User';
import { boardsRoutes } from './phone/boardsRoutes';

type Arrival = Pick<ScreenProps<'DashboardContainer'>, 'route' | 'navigation'> & {
  isBigScreen: boolean;
};

/** Opens the dashboard where the person means to be. Until it is known where, there is nothing to show. */
export function useArrival(arrival: Arrival) {
  const { isNavigationStateRead } = useDashboardNavigationState();
  const isBeginning = useBeginning(arrival);
  useLibraryOfLink(arrival);
  return isNavigationStateRead && !isBeginning;
}

/** Whoever has just signed in begins with the boards of last time, or with their own account. */
function useBeginning({ route, navigation, isBigScreen }: Arrival) {
  const { __ } = useTranslation();
  const { user } = useCurrentUser();
  const { setDashboardNavigationState } = useDashboardNavigationState();
  const { isFromLogin = false, initialLibrarySlug } = route.params ?? {};

  const begin = useEffectEvent((person: User) => {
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
  { id, hasRecentCorkels }: User,
  isBigScreen: boolean,
  recents: string,
): DashboardNavigationState {
  const activeNamespace = getUserNamespaceId(id);
  if (!hasRecentCorkels) return isBigScreen ? { ...nothingChosen, activeNamespace } : nothingChosen;
  return {
    activeNamespace,
    activeGlobalFolder: 'combined_recents',
    activeFolder: { name: recents, id: { type: 'global', value: 'combined_recents' } },
  };
}

/** A link can name one of the person's libraries, which opens once they are known. */
function useLibraryOfLink({ route, navigation, isBigScreen }: Arrival) {
  const { namespaces, isFetchedNamespaces } = useNamespaces();
  const { setDashboardNavigationState } = useDashboardNavigationState();
  const slug = route.params?.initialLibrarySlug;

  const open = useEffectEvent(() => {
    const forget = () => navigation.setParams({ initialLibrarySlug: undefined });
    const library = namespaces.find((one) => isLibraryNamespace(one) && one.slug === slug);
    if (!library) return forget();

    const choice = { ...nothingChosen, activeNamespace: getLibraryNamespaceId(library.id) };
    setDashboardNavigationState(choice, {
      onSuccess: () => {
        if (isBigScreen) return forget();
        navigation.navigate('DashboardContainer', {
          screen: 'CorkelsStack',
          params: { state: { routes: boardsRoutes(choice) } },
        });
      },
      onError: forget,
    });
  });
  useEffect(() => {
    if (slug && isFetchedNamespaces) open();
  }, [slug, isFetchedNamespaces]);
}
