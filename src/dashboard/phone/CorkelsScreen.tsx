import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useState, type ReactNode } from 'react';
import {
  emptyDashboardNavigationState,
  type DashboardNavigationState,
} from '@/api/accounts/dashboardNavigationState';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { slideFromEnd } from '@/core/navigation/presentation';
import type { CorkelsStackParams } from '@/core/navigation/routes';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { useOnReturn } from '@/core/navigation/useOnReturn';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { isIOS } from '@/platform/device';
import { lazyView } from '@/ui/lazyView';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { usePreload } from '@/ui/usePreload';
import { CorkelListScreen } from './CorkelListScreen';

// Loaded after the first render, because the dashboard usually starts with a list of boards on top of these screens.
const AccountListScreen = lazyView(() => import('./AccountListScreen'), 'AccountListScreen');
const FolderListScreen = lazyView(() => import('./FolderListScreen'), 'FolderListScreen');

const Stack = createNativeStackNavigator<CorkelsStackParams>();

/** The dashboard's stack of screens: the accounts, their folders, and the boards in a folder. */
export function CorkelsScreen() {
  const { __ } = useTranslation();
  const { rtl } = useLocale();
  const tailwind = useTailwind();
  usePreload(AccountListScreen);
  usePreload(FolderListScreen);

  return (
    <Stack.Navigator
      screenOptions={{
        // On other platforms, the screens render their own headers.
        headerShown: isIOS,
        title: isIOS ? '' : __('Corkels'),
        headerTransparent: true,
        headerLargeTitleEnabled: true,
        animation: slideFromEnd(rtl),
        contentStyle: tailwind('bg-light-ui dark:bg-dark-ui'),
      }}
    >
      <Stack.Screen
        name="AccountListScreen"
        component={Accounts}
        options={{ headerShown: false }}
      />
      <Stack.Screen name="FolderListScreen" component={Folders} />
      <Stack.Screen name="CorkelListScreen" component={CorkelListScreen} />
    </Stack.Navigator>
  );
}

function Accounts() {
  useDashboardNavigationStateUpdateOnFocus(emptyDashboardNavigationState);
  return (
    <RenderWhenVisible>
      <AccountListScreen />
    </RenderWhenVisible>
  );
}

function Folders() {
  useDashboardNavigationStateUpdateOnFocus({ activeFolder: null });
  return (
    <RenderWhenVisible>
      <FolderListScreen />
    </RenderWhenVisible>
  );
}

/**
 * Applies the changes when the user navigates back to this screen, for example to deselect the folder that they have
 * left.
 */
function useDashboardNavigationStateUpdateOnFocus(changes: Partial<DashboardNavigationState>) {
  const { setDashboardNavigationState } = useDashboardNavigationState();
  useOnReturn(() => setDashboardNavigationState(changes));
}

/**
 * Delays rendering a list that isn't visible yet. The dashboard reopens the user's last screen, and the lists below it
 * in the stack wait until they're focused or a few seconds have passed.
 */
function RenderWhenVisible({ children }: { children: ReactNode }) {
  const isFocused = useIsScreenFocused();
  const [isRendered, setIsRendered] = useState(isFocused);
  if (isFocused && !isRendered) setIsRendered(true);

  useEffect(() => {
    if (isRendered) return;
    const timer = setTimeout(() => setIsRendered(true), 3000);
    return () => clearTimeout(timer);
  }, [isRendered]);
  return isRendered && children;
}
