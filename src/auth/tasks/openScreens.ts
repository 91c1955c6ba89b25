import { CommonActions } from '@react-navigation/native';
import type { RouteName } from '@/core/navigation/routes';
import { navigationRef } from '@/core/navigation/service';
import type { StoredUser } from '@/core/store/appSlice';
import { getPendingLink, reopenLink, type PendingLink } from '@/links/handleLink';

/** If the user's token expires, the app reopens these screens after the next sign-in, with the same params. */
const restorableScreens: RouteName[] = [
  'CorkelScreen',
  'SurfaceScreen',
  'ProfileScreen',
  'SettingsScreen',
  'WhatsNewScreen',
];

type Screen = { name: RouteName; params?: { initialLibrarySlug?: string } };
const isHome = ({ name }: Screen) => name === 'DashboardContainer';

/**
 * Whether to reopen a screen after the next sign-in. The dashboard opens anyway, so save it only if a link has opened a
 * library there.
 */
const isRestorable = (screen: Screen) =>
  restorableScreens.includes(screen.name) || Boolean(screen.params?.initialLibrarySlug);

type SavedState = {
  userId: StoredUser['id'];
  screens: Screen[];
  link?: PendingLink;
};
let savedState: SavedState | undefined;

/** Saves the open screens and the pending link of a user whose token has expired. */
export function saveOpenScreens(userId: StoredUser['id']) {
  const routes = (navigationRef.current?.getRootState()?.routes ?? []) as Screen[];
  const screens = routes.filter(isRestorable).map(({ name, params }) => ({
    name,
    // Omit the tokens, because they have expired.
    params: { ...params, token: undefined, oauthToken: undefined },
  }));
  savedState = { userId, screens, link: getPendingLink() };
}

/** Reopens the screens and the link saved by `saveOpenScreens`, unless another user has signed in. */
export async function restoreOpenScreens(userId: StoredUser['id']) {
  const saved = savedState;
  savedState = undefined;
  if (!saved || saved.userId !== userId) return;
  const { screens, link } = saved;
  const opened = await waitForDashboard();
  // If a link has already opened another screen after the sign-in, keep that screen.
  if (opened.some(isRestorable)) return;
  if (screens.length > 0) {
    const routes = screens.some(isHome) ? screens : [opened[0]!, ...screens];
    navigationRef.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
  }
  if (link) reopenLink(link);
}

/** Resolves once the dashboard is open. It opens automatically after a sign-in. */
const waitForDashboard = () =>
  new Promise<Screen[]>((resolve) => {
    const check = () => {
      const routes = navigationRef.getRootState()?.routes as Screen[] | undefined;
      if (!routes?.[0] || !isHome(routes[0])) return;
      stopListening();
      resolve(routes);
    };
    const stopListening = navigationRef.addListener('state', check);
    check();
  });
