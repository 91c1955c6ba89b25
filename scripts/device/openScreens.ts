import type { RootStackParams, RouteName } from '../../src/core/navigation/routes';
import type { navigationRef } from '../../src/core/navigation/service';
import type { ViewNode } from './inside/views';
import { getTopScreen, pause, waitFor } from './userActions';
import type { Phone } from './phone';

type NeedsParams<Name extends RouteName> = undefined extends RootStackParams[Name] ? never : Name;

const board = 'https://corkel.test/ada/volcanoes';
export const corkel = {
  id: 101,
  name: 'volcanoes',
  links: { show: board, app: board, permanent: board },
} as unknown as RootStackParams['CorkelScreen']['corkel'];
const page = 'https://corkel.test/terms';

/** The params of the screens that require them. */
const params: { [Name in RouteName as NeedsParams<Name>]: RootStackParams[Name] } = {
  CorkelScreen: { corkel },
  SurfaceScreen: { id: 102, namespace: 'ada', name: 'field_trip_maritime_museum' },
  ShareScreen: { corkel },
  SAMLLoginScreen: { url: page },
  BlankScreen: { uri: page },
  BlankModal: { uri: page },
  AccessibilityWebScreen: { uri: page },
};

const innerParams: Record<string, object> = {
  QueryClientCacheInspectScreen: { queryHash: '["wallpapers"]' },
};

/** Opens every screen that is available to the current user, and reports those that stay empty. */
export async function openScreens(phone: Phone) {
  const navigation: typeof navigationRef = phone.load('core/navigation/service').navigationRef;
  const { routeNames, routes } = navigation.getRootState()!;
  const { key, name: home } = routes[0]!;

  async function open(name: string, routeParams?: object) {
    const route = { name, params: routeParams };
    navigation.resetRoot({ index: 1, routes: [{ key, name: home }, route] });
    await pause(50);
    await waitFor(name, () => getTopScreen(phone).some(showsSomething)).catch(() =>
      phone.report.add('The screen stays empty'),
    );
    // Wait until the screen has rendered its data, which may use more fonts.
    await pause(100);
    for (const family of phone.views.missingFonts()) phone.report.add(`There is no font ${family}`);
  }

  for (const name of routeNames) {
    phone.report.currentStep = name;
    await open(name, params[name as keyof typeof params]);
    const opened = navigation.getRootState()?.routes.at(-1);
    if (opened?.name !== name) continue; // the screen has closed itself
    // If the screen contains a navigator, open its inner screens as well.
    for (const screen of opened.state?.routeNames ?? []) {
      phone.report.currentStep = `${name}, ${screen}`;
      await open(name, { screen, params: innerParams[screen] });
    }
  }
  navigation.resetRoot({ index: 0, routes: [{ key, name: home }] });
  await pause(100);
}

const showsSomething = ({ view, props }: ViewNode) =>
  view === 'RNCWebView' || (view === 'RCTRawText' && props.text.trim() !== '');
