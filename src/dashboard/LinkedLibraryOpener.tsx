/*
 * Looks up the linked slug among the user's libraries and makes the match the active namespace.
 * DashboardContainer renders this in place of the dashboard until onEnd is called. That happens
 * after the state was saved, after saving failed, or when no library matches, so a bad link still
 * leads to the dashboard.
 */
import { useEffect, useEffectEvent } from 'react';
import { emptyDashboardNavigationState } from '@/api/accounts/dashboardNavigationState';
import { getLibraryNamespaceId, isLibraryNamespace } from '@/api/accounts/namespaceIds';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useNamespaces } from '@/api/accounts/useNamespaces';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { DelayedSpinner } from '@/links/LinkLoadingSpinner';

type LinkedLibraryOpenerProps = { slug: string; onEnd: () => void };

/** Opens the library that a link points to, as soon as the user's libraries have loaded. */
export function LinkedLibraryOpener({ slug, onEnd }: LinkedLibraryOpenerProps) {
  const { namespaces, isFetchedNamespaces } = useNamespaces();
  const { setDashboardNavigationState } = useDashboardNavigationState();
  const isFocused = useIsScreenFocused();
  const library = namespaces.find(
    (namespace) => isLibraryNamespace(namespace) && namespace.slug === slug,
  );
  const isReady = library !== undefined || isFetchedNamespaces;

  // The spread clears the other navigation choices, such as an open folder, so that only the
  // library is active.
  const open = useEffectEvent(() => {
    if (!library) return onEnd();
    setDashboardNavigationState(
      { ...emptyDashboardNavigationState, activeNamespace: getLibraryNamespaceId(library.id) },
      { onSuccess: onEnd, onError: onEnd },
    );
  });
  // Runs when isReady turns true. Later changes to namespaces don't open the library a second
  // time.
  useEffect(() => {
    if (isReady) open();
  }, [isReady]);
  // Only the spinner depends on focus. The hooks above keep working while another screen is in
  // front.
  return isFocused && <DelayedSpinner cancel={onEnd} />;
}
