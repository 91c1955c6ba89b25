/*
 * Switches the dashboard to the library whose slug a link names, then reports through onEnd. It
 * waits until the library is found or the fetch has finished without it. In the second case
 * nothing is switched and onEnd runs at once.
 */
import { useEffect, useEffectEvent } from 'react';
import { nothingChosen } from '@/api/accounts/dashboardNavigationState';
import { getLibraryNamespaceId, isLibraryNamespace } from '@/api/accounts/namespaceIds';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useNamespaces } from '@/api/accounts/useNamespaces';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { Wait } from '@/links/LinkWait';

type LibraryOfLinkProps = { slug: string; onEnd: () => void };

/** A link can name one of the person's libraries. The dashboard opens there, once the library is known. */
export function LibraryOfLink({ slug, onEnd }: LibraryOfLinkProps) {
  const { namespaces, isFetchedNamespaces } = useNamespaces();
  const { setDashboardNavigationState } = useDashboardNavigationState();
  const isFocused = useIsScreenFocused();
  const library = namespaces.find((one) => isLibraryNamespace(one) && one.slug === slug);
  // A match in namespaces is enough, even before isFetchedNamespaces turns true. A missing library
  // counts as unknown until then.
  const isDecided = library !== undefined || isFetchedNamespaces;

  // An effect event sees the latest library and onEnd, so the effect can depend on isDecided alone
  // and doesn't run again when onEnd is a new function.
  const open = useEffectEvent(() => {
    if (!library) return onEnd();
    setDashboardNavigationState(
      { ...nothingChosen, activeNamespace: getLibraryNamespaceId(library.id) },
      { onSuccess: onEnd, onError: onEnd },
    );
  });
  useEffect(() => {
    if (isDecided) open();
  }, [isDecided]);
  return isFocused && <Wait leave={onEnd} />;
}
