import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  useNavigation,
  type NavigationState,
} from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { RootStackParams, RouteName } from './routes';

/** The app's navigation container, for code outside React. */
export const navigationRef = createNavigationContainerRef<RootStackParams>();

export const useRootNavigation = () => useNavigation<NativeStackNavigationProp<RootStackParams>>();

type RouteArguments<Name extends RouteName> = undefined extends RootStackParams[Name]
  ? [params?: RootStackParams[Name]]
  : [params: RootStackParams[Name]];

/** Resolves when the app can open screens. Code that opens a screen during startup has to wait for this. */
export function waitForNavigation(): Promise<void> {
  if (navigationRef.isReady()) return Promise.resolve();
  return new Promise((resolve) => {
    const removeListener = navigationRef.addListener('ready', () => {
      removeListener();
      resolve();
    });
  });
}

function isReady() {
  if (!navigationRef.isReady()) console.warn('[Navigation] Not ready!');
  return navigationRef.isReady();
}

const popToOrPush = (name: RouteName, params?: object) =>
  navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true }));

/** Goes back to the route if it is already open, otherwise opens it. */
export function navigate<Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) {
  if (isReady()) popToOrPush(name, params);
}

export function push<Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) {
  if (isReady()) navigationRef.dispatch(StackActions.push(name, params));
}

/**
 * Replaces the first open route with this name, and closes all routes above it. If there is none, opens a new route.
 * Pass `findIndex` to replace another route instead.
 */
export function replace<Name extends RouteName>(
  name: Name,
  params?: RootStackParams[Name],
  findIndex?: (state: NavigationState) => number | undefined,
) {
  if (!isReady()) return;
  const state = navigationRef.getRootState()!; // always defined once the container is ready
  const index = findIndex?.(state) ?? state.routes.findIndex((route) => route.name === name);
  if (index < 0) return popToOrPush(name, params);

  const remainingRoutes = state.routes
    .slice(0, index)
    .map((route) => ({ name: route.name, params: route.params }));
  navigationRef.dispatch(
    CommonActions.reset({ index, routes: [...remainingRoutes, { name, params }] }),
  );
}

export function resetTo<Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) {
  if (isReady())
    navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [{ name, params }] }));
}

export function setParams(source: string, params?: object) {
  if (params) navigationRef.dispatch({ ...CommonActions.setParams(params), source });
}

export const goBack = () => navigationRef.dispatch(CommonActions.goBack());

export function showModal<Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) {
  if (navigationRef.isReady()) {
    popToOrPush(name, params);
  } else {
    // Log only the names of the params, because a value can be a token.
    console.warn('[navigation] navigation not ready!', name, Object.keys(params ?? {}));
  }
}
