import { useEffect, useEffectEvent } from 'react';
import { nothingChosen } from '@/api/accounts/dashboardNavigationState';
import { getLibraryNamespaceId, isLibraryNamespace } from '@/api/accounts/namespaceIds';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useNamespaces } from '@/api/accounts/useNamespaces';
import { boardsRoutes } from './phone/boardsRoutes';
import type { Arrival } from './useArrival';

type LibraryOfLinkProps = Arrival & { slug: string };

/** A link can name one of the person's libraries, which opens once they are known. */
export function LibraryOfLink({ slug, navigation, isBigScreen }: LibraryOfLinkProps) {
  const { namespaces, isFetchedNamespaces } = useNamespaces();
  const { setDashboardNavigationState } = useDashboardNavigationState();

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
    if (isFetchedNamespaces) open();
  }, [slug, isFetchedNamespaces]);
  return null;
}
