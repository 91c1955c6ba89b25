import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  useNavigation,
  type NavigationState,
} from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { RootStackParams, RouteName } from './routes';

/** The one navigation container, for code that is no view. */
export const navigationRef = createNavigationContainerRef<RootStackParams>();

export const useRootNavigation = () => useNavigation<NativeStackNavigationProp<RootStackParams>>();

type Parameters<Name extends RouteName> = undefined extends RootStackParams[Name]
  ? [params?: RootStackParams[Name]]
  : [params: RootStackParams[Name]];

/** Completes once screens can be opened. What the app learns while it starts waits for this. */
export function navigationReady(): Promise<void> {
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

const bringBackOrAdd = (name: RouteName, params?: object) =>
  navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true }));

/** Brings the route back when it is open already, else adds it. */
export function navigate<Name extends RouteName>(name: Name, ...[params]: Parameters<Name>) {
  if (isReady()) bringBackOrAdd(name, params);
}

export function push<Name extends RouteName>(name: Name, ...[params]: Parameters<Name>) {
  if (isReady()) navigationRef.dispatch(StackActions.push(name, params));
}

/** Cuts the stack at the first route of that name and puts a new one in its place. */
export function replace<Name extends RouteName>(
  name: Name,
  params?: RootStackParams[Name],
  findIndex?: (state: NavigationState) => number | undefined,
) {
  if (!isReady()) return;
  const state = navigationRef.getRootState()!; // a ready container has one
  const index = findIndex?.(state) ?? state.routes.findIndex((route) => route.name === name);
  if (index < 0) return bringBackOrAdd(name, params);

  const kept = state.routes
    .slice(0, index)
    .map((route) => ({ name: route.name, params: route.params }));
  navigationRef.dispatch(CommonActions.reset({ index, routes: [...kept, { name, params }] }));
}

export function resetTo<Name extends RouteName>(name: Name, ...[params]: Parameters<Name>) {
  if (isReady())
    navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [{ name, params }] }));
}

export function setParams(source: string, params?: object) {
  if (params) navigationRef.dispatch({ ...CommonActions.setParams(params), source });
}

export const goBack = () => navigationRef.dispatch(CommonActions.goBack());

export function showModal<Name extends RouteName>(name: Name, ...[params]: Parameters<Name>) {
  if (navigationRef.isReady()) {
    bringBackOrAdd(name, params);
  } else {
    // A parameter can be a token, so only their names are told.
    console.warn('[navigation] navigation not ready!', name, Object.keys(params ?? {}));
  }
}
