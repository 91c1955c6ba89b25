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
import { KeyboardAvoidingArea } from '@/ui/KeyboardAvoidingArea';
import { DoubleTapGuard } from '@/ui/dialogs/doubleTapGuard';
import { SafeAreaView } from '@/ui/primitives';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';
import { modalScreens, sharedScreens, signedInScreens, signedOutScreens } from './screens';

const Stack = createNativeStackNavigator<RootStackParams>();

export function RootNavigator() {
  const isLoggedIn = useSelector(selectIsUserLoggedIn);
  const { rtl } = useLocale();
  const firstRoute = isLoggedIn ? 'DashboardContainer' : 'WelcomeScreen';
  useFirstRouteBelowModals(firstRoute);

  const renderScreens = (rows: typeof modalScreens) =>
    rows.map(({ name, component, hasHeader }) => (
      <Stack.Screen
        key={name}
        name={name}
        component={component}
        layout={hasHeader ? pageLayout : undefined}
        options={({ route }) => ({
          headerShown: hasHeader,
          // The title is a space until the screen sets its own. Without a title, the header would show the route's
          // name. With an empty one, Android would leave no gap between the back button and the screen's title.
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
          <ScreenErrorBoundary navigation={navigation}>{children}</ScreenErrorBoundary>
        )}
      >
        <Stack.Group screenOptions={options.stack}>
          {renderScreens(isLoggedIn ? signedInScreens : signedOutScreens)}
          <Stack.Group navigationKey={isLoggedIn ? 'user' : 'guest'}>
            {renderScreens(sharedScreens)}
          </Stack.Group>
        </Stack.Group>
        <Stack.Group screenOptions={options.modal}>{renderScreens(modalScreens)}</Stack.Group>
      </Stack.Navigator>
      <NavigationTapGuard />
    </>
  );
}

function PageBody({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return <KeyboardAvoidingArea heightBelow={bottom}>{children}</KeyboardAvoidingArea>;
}

/**
 * Keeps a screen's content clear of the system buttons and the keyboard, because the web pages in these screens can't
 * do so themselves. Replaces the navigator's `screenLayout`, so it needs its own error boundary.
 */
const pageLayout: ComponentProps<typeof Stack.Screen>['layout'] = ({ navigation, children }) => (
  <ScreenErrorBoundary navigation={navigation}>
    <SafeAreaView edges={['bottom', 'left', 'right']} className="flex-1">
      <PageBody>{children}</PageBody>
    </SafeAreaView>
  </ScreenErrorBoundary>
);

const getTopRouteKey = () => navigationRef.getRootState()?.routes.at(-1)?.key;

/** Prevents a double tap on a back button from going back twice. */
function NavigationTapGuard() {
  const [openingKey, setOpeningKey] = useState<string>();
  useEffect(() => {
    let currentKey = getTopRouteKey();
    return navigationRef.addListener('state', () => {
      const nextKey = getTopRouteKey();
      if (currentKey && nextKey !== currentKey) setOpeningKey(nextKey);
      currentKey = nextKey;
    });
  }, []);
  return <DoubleTapGuard contentKey={openingKey} />;
}

const hasParam = (params: object | undefined, name: string) =>
  Boolean(params && name in params && params[name as keyof typeof params]);

/**
 * If the user signs in or out while a modal is open, React Navigation keeps only the modal's route. This hook adds the
 * first screen below it so that closing the modal doesn't leave an empty navigator.
 */
function useFirstRouteBelowModals(firstRoute: RouteName) {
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
