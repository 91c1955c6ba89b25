import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useState, type ReactNode } from 'react';
import {
  nothingChosen,
  type DashboardNavigationState,
} from '@/api/accounts/dashboardNavigationState';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { slideFromEnd } from '@/core/navigation/presentation';
import type { CorkelsStackParams, DashboardTabParams } from '@/core/navigation/routes';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { useOnReturn } from '@/core/navigation/useOnReturn';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { isIOS } from '@/platform/device';
import { lazyView } from '@/ui/lazyView';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useLoadAhead } from '@/ui/useLoadAhead';
import { CorkelListScreen } from './CorkelListScreen';

// Most starts open the boards, which lie above these.
const AccountListScreen = lazyView(() => import('./AccountListScreen'), 'AccountListScreen');
const FolderListScreen = lazyView(() => import('./FolderListScreen'), 'FolderListScreen');

const Stack = createNativeStackNavigator<CorkelsStackParams>();

/** From the accounts to their folders to the boards. */
export function CorkelsScreen({
  navigation,
}: BottomTabScreenProps<DashboardTabParams, 'CorkelsStack'>) {
  const { __ } = useTranslation();
  const { rtl } = useLocale();
  const tailwind = useTailwind();
  useLoadAhead(AccountListScreen);
  useLoadAhead(FolderListScreen);

  // The screens with which it opens. Left there, they would open again with the next press of the tab.
  useEffect(
    () => navigation.addListener('blur', () => navigation.setParams({ state: undefined })),
    [navigation],
  );

  return (
    <Stack.Navigator
      screenOptions={{
        // Elsewhere the screens draw their headers themselves.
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
  useDashboardNavigationStateUpdateOnFocus(nothingChosen);
  return (
    <WhenSeen>
      <AccountListScreen />
    </WhenSeen>
  );
}

function Folders() {
  useDashboardNavigationStateUpdateOnFocus({ activeFolder: null });
  return (
    <WhenSeen>
      <FolderListScreen />
    </WhenSeen>
  );
}

/** Whoever comes back to a list has left what they had opened from it. */
function useDashboardNavigationStateUpdateOnFocus(changes: Partial<DashboardNavigationState>) {
  const { setDashboardNavigationState } = useDashboardNavigationState();
  useOnReturn(() => setDashboardNavigationState(changes));
}

/** The dashboard opens where it was left, above lists that nobody sees yet: they wait until it has come to rest. */
function WhenSeen({ children }: { children: ReactNode }) {
  const isFocused = useIsScreenFocused();
  const [isDrawn, setIsDrawn] = useState(isFocused);
  if (isFocused && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    if (isDrawn) return;
    const timer = setTimeout(() => setIsDrawn(true), 3000);
    return () => clearTimeout(timer);
  }, [isDrawn]);
  return isDrawn && children;
}
