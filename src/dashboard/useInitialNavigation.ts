import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import {
  emptyDashboardNavigationState,
  type DashboardNavigationState,
} from '@/api/accounts/dashboardNavigationState';
import { getUserNamespaceId } from '@/api/accounts/namespaceIds';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import type { StoredUser } from '@/core/store/appSlice';
import { selectCurrentUser } from '@/core/store/selectors';
import type { RootState } from '@/core/store/state';
import { useTranslation } from '@/i18n/IntlProvider';

/**
 * The value of `userChangeCount` when the initial folder was last selected. If it has changed, a user has signed in
 * since, perhaps the same one. Both values start at 0, so a user who is already signed in at launch continues where
 * they left off.
 */
let lastUserChangeCount = 0;

/**
 * Selects the initial folder after a sign-in. This is Recents if the user has recent boards. Otherwise, it's the user's
 * own account on big screens, and the list of accounts on small ones. Don't render the dashboard until this returns
 * true.
 */
export function useInitialNavigation(isBigScreen: boolean) {
  const { __ } = useTranslation();
  const userChangeCount = useSelector((state: RootState) => state.userChangeCount);
  // Use the stored user, because waiting for a request would delay the list of boards.
  const user = useSelector(selectCurrentUser);
  const { isNavigationStateRead, setDashboardNavigationState } = useDashboardNavigationState();
  const [isFolderSelected, setIsFolderSelected] = useState(userChangeCount === lastUserChangeCount);

  const selectFolder = useEffectEvent((newUser: StoredUser) => {
    const finish = () => {
      lastUserChangeCount = userChangeCount;
      setIsFolderSelected(true);
    };
    setDashboardNavigationState(getInitialState(newUser, isBigScreen, __('Recents')), {
      onSuccess: finish,
      onError: finish,
    });
  });
  useEffect(() => {
    if (!isFolderSelected && user) selectFolder(user);
  }, [isFolderSelected, user]);
  return isNavigationStateRead && isFolderSelected;
}

function getInitialState(
  { id, has_recent_corkels: hasRecentCorkels }: StoredUser,
  isBigScreen: boolean,
  recents: string,
): DashboardNavigationState {
  const activeNamespace = getUserNamespaceId(Number(id));
  if (!hasRecentCorkels) {
    return {
      ...emptyDashboardNavigationState,
      activeNamespace: isBigScreen ? activeNamespace : null,
    };
  }
  return {
    activeNamespace,
    activeGlobalFolder: 'combined_recents',
    activeFolder: { name: recents, id: { type: 'global', value: 'combined_recents' } },
  };
}
