import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useState, type ComponentType } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import type { DashboardTabParams } from '@/core/navigation/routes';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { N__ } from '@/i18n/runtime';
import { isIOS } from '@/platform/device';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { useNavBarColor } from '@/ui/headers/NavBarBackground';
import { lazyView } from '@/ui/lazyView';
import { useLoadAhead } from '@/ui/useLoadAhead';
import type { PressableProps } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useThemeMatcher } from '@/ui/theme/useTheme';
import { useDashboardContext } from '../DashboardProvider';
import { boardsRoutes, type BoardsRoute } from './boardsRoutes';
import { CorkelsScreen } from './CorkelsScreen';
import { DashboardBlurView } from './DashboardBlurView';
import { getTabOptions, type TabLook, useLabelScale } from './getTabOptions';

const CreateScreen = lazyView(() => import('./CreateScreen'), 'CreateScreen');
const JoinScreen = lazyView(() => import('./JoinScreen'), 'JoinScreen');
const MoreScreen = lazyView(() => import('./MoreScreen'), 'MoreScreen');
const SearchScreen = lazyView(() => import('./SearchScreen'), 'SearchScreen');

type TabRow = TabLook & { name: keyof DashboardTabParams; component: ComponentType<any> };

const tabs: TabRow[] = [
  {
    name: 'CorkelsStack',
    component: CorkelsScreen,
    testID: 'tab-bar-corkels',
    activeIcon: 'corkels-filled',
    inactiveIcon: 'corkels',
    label: N__('Corkels'),
  },
  {
    name: 'SearchScreen',
    component: SearchScreen,
    testID: 'tab-bar-search',
    activeIcon: 'search',
    inactiveIcon: 'search-thin',
    label: N__('Search'),
  },
  {
    name: 'CreateScreen',
    component: CreateScreen,
    testID: 'tab-bar-create',
    activeIcon: 'plus_thick',
    inactiveIcon: 'plus_thin',
    label: N__('Create'),
    isPrimary: true,
  },
  {
    name: 'JoinScreen',
    component: JoinScreen,
    testID: 'tab-bar-join',
    activeIcon: 'link_filled',
    inactiveIcon: 'link',
    label: N__('Join'),
  },
  {
    name: 'MoreScreen',
    component: MoreScreen,
    testID: 'tab-bar-more',
    activeIcon: 'dot_3_horizontal_thick',
    inactiveIcon: 'dot_3_horizontal',
    label: N__('More'),
  },
];

const otherTabs = {
  fetch: () =>
    Promise.all([CreateScreen, JoinScreen, MoreScreen, SearchScreen].map((tab) => tab.fetch())),
};

const Tab = createBottomTabNavigator<DashboardTabParams>();

/** The dashboard of phones and narrow windows. */
export function DashboardTab() {
  const { __ } = useTranslation();
  const { rtl } = useLocale();
  const tailwind = useTailwind();
  const { matchThemeColor } = useThemeMatcher();
  const { bottom } = useSafeAreaInsets();
  const labelScale = useLabelScale(tabs.map(({ label }) => __(label)));
  const setActiveScreen = useDashboardContext((state) => state.setActiveScreen);
  const activeScreen = useDashboardContext((state) => state.activeScreen.name);
  const navigationState = useDashboardNavigationState();
  // Where it opens; after that the person leads.
  const [initialTab] = useState(activeScreen);
  const [opening, setOpening] = useState<{ state: { routes: BoardsRoute[] } } | undefined>({
    state: { routes: boardsRoutes(navigationState) },
  });
  useNavBarColor();
  useLoadAhead(otherTabs);

  const barBackground = (
    <DashboardBlurView
      isActive
      style={tailwind('flex-1 border-t-hairline border-dark-text-400')}
      blurViewStyle={{
        backgroundColor: isIOS
          ? matchThemeColor('nav-bar-light', 'nav-bar-dark')
          : matchThemeColor('gray-0', 'gray-850'),
      }}
    />
  );

  return (
    <Tab.Navigator
      initialRouteName={initialTab}
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: matchThemeColor('selection-light', 'selection-dark'),
        tabBarInactiveTintColor: matchThemeColor('dark-text-200', 'light-text-200'),
        tabBarStyle: {
          position: 'absolute',
          height: 36 + 20 * Math.max(1, labelScale) + bottom,
          paddingTop: 2,
          direction: rtl ? 'rtl' : 'ltr',
        },
        tabBarBackground: () => barBackground,
        tabBarButton: ({ href, ...props }) => <PressableOpacity {...(props as PressableProps)} />,
        sceneStyle: tailwind('bg-light-ui dark:bg-dark-ui'),
      }}
      screenListeners={({ route }) => ({
        // Without data: whoever presses the search tab begins a new search.
        tabPress: () => setActiveScreen({ name: route.name }),
        // Other ways lead to a tab, too. Whoever comes back to it goes on there.
        focus: () => route.name !== activeScreen && setActiveScreen({ name: route.name }),
        // Else the way back to the first tab would open the same screens again.
        blur: () => setOpening(undefined),
      })}
    >
      {tabs.map(({ name, component, label, ...look }) => (
        <Tab.Screen
          key={name}
          name={name}
          component={component}
          initialParams={name === 'CorkelsStack' ? opening : undefined}
          options={getTabOptions({ ...look, label: __(label) }, labelScale)}
        />
      ))}
    </Tab.Navigator>
  );
}
