import type { Page } from '@playwright/test';
import { catalog } from '../src/i18n/catalogs/_e';
import type { RouteName } from '../src/core/navigation/routes';
import {
  expect,
  expectSignedIn,
  isAppReady,
  openableScreens,
  openScreen,
  signIn,
  test,
} from './corkel';

const translatable = new Set(Object.keys(catalog));
// The service names the formats of a new board, in the person's language.
for (const format of ['Wall', 'Stream', 'Grid', 'Timeline', 'Map', 'Canvas']) {
  translatable.delete(format);
}

/** Whatever a person reads or hears on the page. */
const shownTexts = (page: Page) =>
  page.evaluate(() => {
    const elements = [...document.body.querySelectorAll('*')].filter(
      // A device names the header's back control itself; here the library does, in English.
      (element) => element.checkVisibility() && !element.matches('a[aria-label="Go back"]'),
    );
    const texts = elements.flatMap((element) => [
      ...[...element.childNodes].map((node) => node.nodeValue?.trim()),
      ...['aria-label', 'placeholder', 'title'].map((name) => element.getAttribute(name)),
    ]);
    return [...new Set(texts)].filter((text): text is string => Boolean(text));
  });

/** A screen's code and its data arrive one after the other. */
async function settledTexts(page: Page) {
  let texts: string[] = [];
  for (let tries = 0; tries < 10; tries += 1) {
    const before = texts.join();
    await page.waitForTimeout(200);
    texts = await shownTexts(page);
    if (before && before === texts.join()) break;
  }
  return texts;
}

const board = 'https://corkel.test/ada/volcanoes';

/** What a screen cannot do without. */
const screenParameters: Partial<Record<RouteName, object>> = {
  SAMLLoginScreen: { url: 'https://corkel.test/terms' },
  AccessibilityWebScreen: { uri: 'https://corkel.test/terms' },
  CorkelScreen: { corkel: { id: 101, links: { show: board, app: board, permanent: board } } },
  BlankScreen: { uri: 'https://corkel.test/terms' },
  BlankModal: { uri: 'https://corkel.test/terms' },
  SurfaceScreen: { namespace: 'ada', name: 'volcanoes' },
};

const partsOfTheHome = [
  ...['tab-bar-search', 'tab-bar-create', 'tab-bar-join', 'tab-bar-more'],
  ...['search-button', 'make-button', 'join-button', 'news-button', 'more-button'],
];

async function findForgottenTexts(page: Page) {
  const forgotten: string[] = [];
  const errors: string[] = [];
  const note = ({ message }: Error) => errors.push(message);
  page.on('pageerror', note);

  await isAppReady(page);
  for (const name of await openableScreens(page)) {
    // The developers' own tools are English in every language.
    if (name === 'DevMenuNavigator') continue;
    await openScreen(page, name, screenParameters[name]);
    const english = (await settledTexts(page)).filter((text) => translatable.has(text));
    forgotten.push(...english.map((text) => `${name}: ${text}`));
    // A screen that failed has taken the app with it.
    if (errors.length > 0) return [`${name}: ${errors[0]}`];
  }
  page.off('pageerror', note);
  return forgotten;
}

test('every text of every screen can be translated', async ({ page, service }) => {
  test.slow();
  // The notice of an outage stays only while there is one.
  service.control.pingStatus = 503;
  await page.goto('/?locale=_e');
  expect(await findForgottenTexts(page)).toEqual([]);

  service.control.pingStatus = 200;
  await signIn(page);
  await expectSignedIn(page);
  await page.goto('/?locale=_e');
  await expect(page.getByTestId(/^(tab-bar-more|more-button)$/)).toBeVisible();
  for (const part of partsOfTheHome) {
    const opener = page.getByTestId(part);
    if (!(await opener.isVisible())) continue; // of the other size
    await opener.click();
    const texts = await settledTexts(page);
    expect(texts.filter((text) => translatable.has(text))).toEqual([]);
    await page.keyboard.press('Escape');
  }
  expect(await findForgottenTexts(page)).toEqual([]);
});
