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
import { usePreload } from '@/ui/usePreload';
import type { PressableProps } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useThemeMatcher } from '@/ui/theme/useTheme';
import { useDashboardContext } from '../DashboardProvider';
import { getStackRoutes, type StackRoute } from './getStackRoutes';
import { CorkelsScreen } from './CorkelsScreen';
import { DashboardBlurView } from './DashboardBlurView';
import { getTabOptions, type TabAppearance, useLabelScale } from './getTabOptions';

const CreateScreen = lazyView(() => import('./CreateScreen'), 'CreateScreen');
const JoinScreen = lazyView(() => import('./JoinScreen'), 'JoinScreen');
const MoreScreen = lazyView(() => import('./MoreScreen'), 'MoreScreen');
const SearchScreen = lazyView(() => import('./SearchScreen'), 'SearchScreen');

type TabConfig = TabAppearance & { name: keyof DashboardTabParams; component: ComponentType<any> };

const tabs: TabConfig[] = [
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

const Tab = createBottomTabNavigator<DashboardTabParams>();

/** The dashboard for phones and narrow windows, with a tab bar. */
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
  // The initial tab. Ignore later changes of `activeScreen`, because the navigator itself causes them.
  const [initialTab] = useState(activeScreen);
  const [stackParams, setStackParams] = useState<{ state: { routes: StackRoute[] } } | undefined>({
    state: { routes: getStackRoutes(navigationState) },
  });
  useNavBarColor();
  usePreload(CreateScreen);
  usePreload(JoinScreen);
  usePreload(MoreScreen);
  usePreload(SearchScreen);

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
        // Leave out `data`, which contains the last search, so that tapping the search tab starts a new one.
        tabPress: () => setActiveScreen({ name: route.name }),
        // A tab can also gain focus without a tap. If it is already the active one, keep its `data`.
        focus: () => route.name !== activeScreen && setActiveScreen({ name: route.name }),
        // Clear the initial screens, or they would open again when the user returns to the first tab.
        blur: () => setStackParams(undefined),
      })}
    >
      {tabs.map(({ name, component, label, ...appearance }) => (
        <Tab.Screen
          key={name}
          name={name}
          component={component}
          initialParams={name === 'CorkelsStack' ? stackParams : undefined}
          options={getTabOptions({ ...appearance, label: __(label) }, labelScale)}
        />
      ))}
    </Tab.Navigator>
  );
}
