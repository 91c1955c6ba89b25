import { CommonActions, type NavigationState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentProps, type ReactNode, useEffect, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { options, slideFromEnd } from '@/core/navigation/presentation';
import type { RootStackParams, RouteName } from '@/core/navigation/routes';
import { navigationRef } from '@/core/navigation/service';
import { selectIsUserLoggedIn } from '@/core/store/selectors';
import { useLocale } from '@/i18n/IntlProvider';
import { AboveKeyboard } from '@/ui/AboveKeyboard';
import { FingerShield } from '@/ui/dialogs/fingerShield';
import { SafeAreaView } from '@/ui/primitives';
import { ScreenBoundary } from './ScreenBoundary';
import {
  developerScreens,
  modalScreens,
  sharedScreens,
  signedInScreens,
  signedOutScreens,
} from './screens';

const Stack = createNativeStackNavigator<RootStackParams>();

export function RootNavigator() {
  const isLoggedIn = useSelector(selectIsUserLoggedIn);
  const { rtl } = useLocale();
  const firstRoute = isLoggedIn ? 'DashboardContainer' : 'WelcomeScreen';
  useFirstRouteBeneathModals(firstRoute);

  const screens = (rows: typeof modalScreens) =>
    rows.map(({ name, component, hasHeader }) => (
      <Stack.Screen
        key={name}
        name={name}
        component={component}
        layout={hasHeader ? pageLayout : undefined}
        options={({ route }) => ({
          headerShown: hasHeader,
          // Until the screen is there and says its own. Without any, the header shows the name of the route; after an
          // empty one Android keeps no room before it.
          ...(hasHeader && { title: ' ' }),
          ...(hasParam(route.params, 'animationDisabled') && { animation: 'none' }),
        })}
      />
    ));

  return (
    <>
      <Stack.Navigator
        initialRouteName={firstRoute}
        screenOptions={{ ...options.normal, animation: slideFromEnd(rtl) }}
        screenLayout={({ navigation, children }) => (
          <ScreenBoundary navigation={navigation}>{children}</ScreenBoundary>
        )}
      >
        <Stack.Group screenOptions={options.stack}>
          {screens(isLoggedIn ? signedInScreens : signedOutScreens)}
          <Stack.Group navigationKey={isLoggedIn ? 'user' : 'guest'}>
            {screens(sharedScreens)}
          </Stack.Group>
        </Stack.Group>
        <Stack.Group screenOptions={options.modal}>
          {screens([...modalScreens, ...developerScreens])}
        </Stack.Group>
      </Stack.Navigator>
      <ArrivingScreenShield />
    </>
  );
}

function PageBody({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return <AboveKeyboard roomBelow={bottom}>{children}</AboveKeyboard>;
}

/** The system's buttons and the keyboard lie over the app, and the web pages of these screens know nothing of them. */
const pageLayout: ComponentProps<typeof Stack.Screen>['layout'] = ({ navigation, children }) => (
  <ScreenBoundary navigation={navigation}>
    <SafeAreaView edges={['bottom', 'left', 'right']} className="flex-1">
      <PageBody>{children}</PageBody>
    </SafeAreaView>
  </ScreenBoundary>
);

const frontScreen = () => navigationRef.getRootState()?.routes.at(-1)?.key;

/** Of two quick taps on a back button the second must not go back once more. */
function ArrivingScreenShield() {
  const [arriving, setArriving] = useState<string>();
  useEffect(() => {
    let front = frontScreen();
    return navigationRef.addListener('state', () => {
      const next = frontScreen();
      if (front && next !== front) setArriving(next);
      front = next;
    });
  }, []);
  return <FingerShield opening={arriving} />;
}

const hasParam = (params: object | undefined, name: string) =>
  Boolean(params && name in params && params[name as keyof typeof params]);

/**
 * When somebody signs in or out while a modal is open, the library keeps the modal as the only
 * route, and closing it would leave nothing.
 */
function useFirstRouteBeneathModals(firstRoute: RouteName) {
  const previous = useRef(firstRoute);
  useEffect(() => {
    if (previous.current === firstRoute) return;
    previous.current = firstRoute;
    const state: NavigationState | undefined = navigationRef.getRootState();
    if (!state || state.routes[0]?.name === firstRoute) return;
    const routes = [{ name: firstRoute }, ...state.routes];
    navigationRef.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
  }, [firstRoute]);
}
