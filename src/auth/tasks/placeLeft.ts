import { CommonActions } from '@react-navigation/native';
import type { RouteName } from '@/core/navigation/routes';
import { navigationRef } from '@/core/navigation/service';
import type { StoredUser } from '@/core/store/appState';

/** What opens again with what it was given. */
const lastingScreens: RouteName[] = [
  'CorkelScreen',
  'SurfaceScreen',
  'ProfileScreen',
  'SettingsScreen',
  'WhatsNewScreen',
];

type Screen = { name: RouteName; params?: object };
const isLasting = ({ name }: Screen) => lastingScreens.includes(name);

let left: { userId: StoredUser['id']; screens: Screen[] } | undefined;

/** For somebody whose token runs out in the middle of something. */
export function rememberPlace(userId: StoredUser['id']) {
  const routes = (navigationRef.current?.getRootState()?.routes ?? []) as Screen[];
  const screens = routes.filter(isLasting).map(({ name, params }) => ({
    name,
    // Not with the token that has run out.
    params: { ...params, token: undefined, oauthToken: undefined },
  }));
  left = { userId, screens };
}

/** Leads back to it, unless somebody else has signed in instead. */
export async function returnToPlace(userId: StoredUser['id']) {
  const { screens = [], userId: lastUserId } = left ?? {};
  left = undefined;
  if (screens.length === 0 || userId !== lastUserId) return;
  const opened = await homeOpened();
  // A link that waited for the sign-in has led elsewhere.
  if (opened.some(isLasting)) return;
  const routes = [opened[0]!, ...screens];
  navigationRef.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
}

/** The app shows it by itself after a sign-in. */
const homeOpened = () =>
  new Promise<Screen[]>((resolve) => {
    const look = () => {
      const routes = navigationRef.getRootState()?.routes as Screen[] | undefined;
      if (routes?.[0]?.name !== 'DashboardContainer') return;
      stopListening();
      resolve(routes);
    };
    const stopListening = navigationRef.addListener('state', look);
    look();
  });
