import type { Page } from '@playwright/test';
import { catalog } from '../src/i18n/catalogs/_e';
import { catalog as arabic } from '../src/i18n/catalogs/ar';
import { catalog as german } from '../src/i18n/catalogs/de';
import type { RouteName } from '../src/core/navigation/routes';
import { enlargeText } from './accessibility';
import { openVolcanoes, post } from './boardPage';
import {
  signInAndWait,
  expect,
  expectSignedIn,
  goBack,
  waitForApp,
  openableScreens,
  openScreen,
  signIn,
  test,
} from './fixtures';

// Without animations, every text is in its final place as soon as it can be read.
test.use({ contextOptions: { reducedMotion: 'reduce' } });

const translatable = new Set(Object.keys(catalog));
// The service sends the names of the board formats in the user's language.
for (const format of ['Wall', 'Stream', 'Grid', 'Timeline', 'Map', 'Canvas']) {
  translatable.delete(format);
}

/** All texts that the user can read on the page, or hear from a screen reader. */
const shownTexts = (page: Page) =>
  page.evaluate(() => {
    const elements = [...document.body.querySelectorAll('*')].filter(
      // On a device, the system labels the header's back button. In browsers, the library does, in English.
      (element) => element.checkVisibility() && !element.matches('a[aria-label="Go back"]'),
    );
    const texts = elements.flatMap((element) => [
      ...[...element.childNodes].map((node) => node.nodeValue?.trim()),
      ...['aria-label', 'placeholder', 'title'].map((name) => element.getAttribute(name)),
    ]);
    return [...new Set(texts)].filter((text): text is string => Boolean(text));
  });

/** Waits until the texts stop changing, because a screen's code and its data arrive one after the other. */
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

/** The params that screens require. */
const screenParameters: Partial<Record<RouteName, object>> = {
  SAMLLoginScreen: { url: 'https://corkel.test/terms' },
  AccessibilityWebScreen: { uri: 'https://corkel.test/terms' },
  CorkelScreen: { corkel: { id: 101, links: { show: board, app: board, permanent: board } } },
  BlankScreen: { uri: 'https://corkel.test/terms' },
  BlankModal: { uri: 'https://corkel.test/terms' },
  SurfaceScreen: { id: 101, namespace: 'ada', name: 'volcanoes' },
};

const homeButtonIds = (page: Page) =>
  page.viewportSize()!.width > 600
    ? ['search-button', 'make-button', 'join-button', 'news-button', 'more-button']
    : ['tab-bar-search', 'tab-bar-create', 'tab-bar-join', 'tab-bar-more'];

async function findUntranslatedTexts(page: Page) {
  const untranslated: string[] = [];
  const errors: string[] = [];
  const recordError = ({ message }: Error) => errors.push(message);
  page.on('pageerror', recordError);

  await waitForApp(page);
  for (const name of await openableScreens(page)) {
    // The developer tools are in English in every language.
    if (name === 'DevMenuNavigator') continue;
    await openScreen(page, name, screenParameters[name]);
    const english = (await settledTexts(page)).filter((text) => translatable.has(text));
    untranslated.push(...english.map((text) => `${name}: ${text}`));
    // An error on one screen ends the whole app, so stop here.
    if (errors.length > 0) return [`${name}: ${errors[0]}`];
  }
  page.off('pageerror', recordError);
  return untranslated;
}

test('translates every text on every screen', async ({ page, service }) => {
  test.slow();
  // The outage notice closes automatically when there is no outage.
  service.control.pingStatus = 503;
  await page.goto('/?locale=_e');
  expect(await findUntranslatedTexts(page)).toEqual([]);

  service.control.pingStatus = 200;
  await signIn(page);
  await expectSignedIn(page);
  await page.goto('/?locale=_e');
  await expect(page.getByTestId(/^(tab-bar-more|more-button)$/)).toBeVisible();
  for (const part of homeButtonIds(page)) {
    await page.getByTestId(part).click();
    const texts = await settledTexts(page);
    expect(texts.filter((text) => translatable.has(text))).toEqual([]);
    await goBack(page);
  }
  expect(await findUntranslatedTexts(page)).toEqual([]);
});

type Place = { name: string; left: number; right: number };

/**
 * Returns the horizontal position of every visible element, by its path in the DOM. Texts are measured by their
 * characters, other elements by their box.
 */
const shownPlaces = (page: Page) =>
  page.evaluate(() => {
    const path = (element: Element): string => {
      const { parentElement: parent } = element;
      return parent ? `${path(parent)}/${[...parent.children].indexOf(element)}` : '';
    };
    // Rows that wrap are left out, because longer or shorter words may wrap differently.
    const broken = [...document.body.querySelectorAll<HTMLElement>('*')].filter(
      (row) =>
        getComputedStyle(row).flexWrap === 'wrap' &&
        new Set([...row.children].map((child) => (child as HTMLElement).offsetTop)).size > 1,
    );
    const places: Record<string, Place> = {};
    for (const element of document.body.querySelectorAll('*')) {
      if (broken.some((row) => row !== element && row.contains(element))) continue;
      const text = [...element.childNodes].find((node) => node.nodeValue?.trim());
      if (!text && !element.matches('img, input, textarea, [role]')) continue;
      if (!element.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue;
      const characterRange = document.createRange();
      if (text) characterRange.selectNode(text);
      const { left, right } = (text ? characterRange : element).getBoundingClientRect();
      const name = element.ariaLabel ?? element.textContent;
      if (left < right) places[path(element)] = { name, left, right };
    }
    return places;
  });

type Places = Record<string, Place>;

/** Addresses are written from left to right in every language. */
const leftToRightTexts = ['Domain', '.corkel.test'];

/** Returns the names of the elements that should be mirrored in Arabic but are in the same place as in English. */
function findUnmirrored(english: Places, inArabic: Places, width: number) {
  // Allow for a space at the end of a line, which may or may not be measured.
  const isNear = (one: number, other: number) => Math.abs(one - other) <= 5;
  return Object.entries(english).flatMap(([path, { name, left, right }]) => {
    const arabicPlace = inArabic[path];
    if (!arabicPlace || leftToRightTexts.includes(name)) return [];
    const mirrored = { left: width - arabicPlace.right, right: width - arabicPlace.left };
    const isMirrored =
      isNear(left, mirrored.left) ||
      isNear(right, mirrored.right) ||
      isNear(left + right, mirrored.left + mirrored.right);
    return !isMirrored && (isNear(left, arabicPlace.left) || isNear(right, arabicPlace.right))
      ? [name]
      : [];
  });
}

/** Opens all screens and panels in one language, and returns the positions of the elements on each. */
async function collectPositions(locale: 'en' | 'ar', page: Page, isSignedIn: boolean) {
  const places: Record<string, Places> = {};
  const recordPositions = async (name: string) => {
    await settledTexts(page);
    places[name] = await shownPlaces(page);
  };
  const named = (text: string) => ({
    name: locale === 'ar' ? String(arabic[text]) : text,
    exact: true,
  });

  const start = async () => {
    await page.goto(`/?locale=${locale}`);
    if (isSignedIn) await expect(page.getByTestId(/^(tab-bar-more|more-button)$/)).toBeVisible();
    else await waitForApp(page);
  };
  await start();
  for (const name of await openableScreens(page)) {
    // The scanner's close button is on the left in every language.
    if (name === 'DevMenuNavigator' || name === 'ScanScreen') continue;
    await openScreen(page, name, screenParameters[name]);
    await recordPositions(name);
  }
  if (!isSignedIn) return places;

  await start();
  for (const part of homeButtonIds(page)) {
    await page.getByTestId(part).click();
    await recordPositions(part);
    await goBack(page);
  }

  await openVolcanoes(page);
  const menu = (name: string) => page.getByRole('menuitem', named(name)).click();
  const comments = post(page, 'Shield volcanoes').getByRole('button', { name: 'Comments' });
  const windows = {
    share: () => menu('Share'),
    activity: () => menu('Activity'),
    more: () => menu('More'),
    comments: () => comments.click(),
  };
  for (const [name, open] of Object.entries(windows)) {
    await open();
    await recordPositions(name);
    await goBack(page);
  }
  return places;
}

for (const isSignedIn of [false, true]) {
  test(`mirrors the layout in Arabic ${isSignedIn ? 'on the dashboard and a board' : 'before the user signs in'}`, async ({
    page,
  }) => {
    test.slow();
    if (isSignedIn) await signInAndWait(page);
    const english = await collectPositions('en', page, isSignedIn);
    const inArabic = await collectPositions('ar', page, isSignedIn);
    const { width } = page.viewportSize()!;
    const names = Object.entries(english).flatMap(([screen, places]) =>
      findUnmirrored(places, inArabic[screen]!, width).map((name) => `${screen}: ${name}`),
    );
    expect(names).toEqual([]);
  });
}

test('does not cut off titles on the dashboard in languages with long words', async ({
  page,
  viewport,
}) => {
  test.skip(viewport!.width > 600);
  await signInAndWait(page);
  const titles = page.getByRole('heading');
  await expect(titles).toBeVisible();
  await page.setViewportSize({ width: 360, height: 740 });
  for (const locale of ['de', 'el', 'hu', 'ja', 'ru']) {
    await page.goto(`/?locale=${locale}`);
    for (const tab of [undefined, 'tab-bar-join']) {
      if (tab) await page.getByTestId(tab).click();
      await expect(titles).toBeVisible();
      const cut = await titles.evaluateAll((all) =>
        all.filter(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth + 1),
      );
      expect(cut).toHaveLength(0);
    }
  }
});

test('does not break words in the sidebar in languages with long words', async ({
  page,
  viewport,
}) => {
  test.skip(viewport!.width < 600);
  await signInAndWait(page);
  const names = page.getByTestId('side-bar').getByText(/\p{L}/u);
  for (const locale of ['ar', 'de', 'el']) {
    await page.goto(`/?locale=${locale}`);
    await expect(names.filter({ hasText: 'Science Department' })).toBeVisible();
    const broken = await names.evaluateAll((all) =>
      all.flatMap((name) => {
        const lines = Math.round(name.scrollHeight / parseFloat(getComputedStyle(name).lineHeight));
        const words = name.textContent.split(' ').length;
        return lines > Math.min(words, 2) ? [name.textContent] : [];
      }),
    );
    expect(broken).toEqual([]);
  }
});

const germanButton = (page: Page, name: string) =>
  page.getByRole('button', { name: String(german[name]), exact: true }).last();

test('keeps every button on the screen with long translations and large text', async ({
  page,
  viewport,
}) => {
  test.skip(viewport!.width > 600);
  const expectWhole = (name: string) =>
    expect(germanButton(page, name)).toBeInViewport({ ratio: 1 });
  await enlargeText(page, 2);
  await signInAndWait(page);
  await page.setViewportSize({ width: 360, height: 740 });
  await page.goto('/?locale=de');

  await openVolcanoes(page);
  await page.getByTestId('search-posts-button').click();
  await page.getByTestId('search-posts-filter-button').click();
  await expectWhole('Reset all');
  await expectWhole('Done');
  await germanButton(page, 'Done').click();

  await page.getByLabel(String(german['New post'])).click();
  await germanButton(page, 'More').click();
  await germanButton(page, 'Poll').press('Enter');
  await expectWhole('Add');
  await expectWhole('Close');
  await goBack(page);
  await goBack(page);

  await page.getByTestId('settings.button').click();
  await germanButton(page, 'Wallpaper').click();
  await page.getByRole('menuitem', { name: String(german.Custom) }).click();
  await germanButton(page, 'Link').click();
  await expectWhole('Submit');
});

test('focuses the field after a tap on any line of a long hint', async ({ page, viewport }) => {
  test.skip(viewport!.width > 600);
  await signInAndWait(page);
  await page.goto('/?locale=de');
  await openVolcanoes(page);
  await page.getByRole('menuitem', { name: String(german.Share), exact: true }).click();
  await page.getByRole('button', { name: String(german['Add or edit members']) }).click();
  const hint = page.getByText(String(german['Add member by name, username or email...']));
  const { height } = (await hint.boundingBox())!;
  await hint.click({ position: { x: 20, y: height - 4 } });
  await expect(page.getByRole('searchbox')).toBeFocused();
});
