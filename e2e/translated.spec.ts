import type { Page } from '@playwright/test';
import { catalog } from '../src/i18n/catalogs/_e';
import { catalog as arabic } from '../src/i18n/catalogs/ar';
import { catalog as german } from '../src/i18n/catalogs/de';
import type { RouteName } from '../src/core/navigation/routes';
import { enlargeText } from './accessibility';
import { openVolcanoes, post } from './boardPage';
import {
  beSignedIn,
  expect,
  expectSignedIn,
  goBack,
  isAppReady,
  openableScreens,
  openScreen,
  signIn,
  test,
} from './corkel';

// What slides in can be read before it has come.
test.use({ contextOptions: { reducedMotion: 'reduce' } });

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
  SurfaceScreen: { id: 101, namespace: 'ada', name: 'volcanoes' },
};

const partsOfTheHome = (page: Page) =>
  page.viewportSize()!.width > 600
    ? ['search-button', 'make-button', 'join-button', 'news-button', 'more-button']
    : ['tab-bar-search', 'tab-bar-create', 'tab-bar-join', 'tab-bar-more'];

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
  for (const part of partsOfTheHome(page)) {
    await page.getByTestId(part).click();
    const texts = await settledTexts(page);
    expect(texts.filter((text) => translatable.has(text))).toEqual([]);
    await goBack(page);
  }
  expect(await findForgottenTexts(page)).toEqual([]);
});

type Place = { name: string; left: number; right: number };

/** Where everything stands that a person sees, by its place in the page: texts by their letters, all else by its frame. */
const shownPlaces = (page: Page) =>
  page.evaluate(() => {
    const path = (element: Element): string => {
      const { parentElement: parent } = element;
      return parent ? `${path(parent)}/${[...parent.children].indexOf(element)}` : '';
    };
    // Words of another length may stand in another line.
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
      const letters = document.createRange();
      if (text) letters.selectNode(text);
      const { left, right } = (text ? letters : element).getBoundingClientRect();
      const name = element.ariaLabel ?? element.textContent;
      if (left < right) places[path(element)] = { name, left, right };
    }
    return places;
  });

type Places = Record<string, Place>;

/** An address reads from the left in every language. */
const unmirrored = ['Domain', '.corkel.test'];

/** What stands in Arabic where it stood in English, and not where a mirror would show it. */
function unturned(english: Places, inArabic: Places, width: number) {
  // At the end of a line a blank may count or not.
  const isNear = (one: number, other: number) => Math.abs(one - other) <= 5;
  return Object.entries(english).flatMap(([path, { name, left, right }]) => {
    const there = inArabic[path];
    if (!there || unmirrored.includes(name)) return [];
    const mirrored = { left: width - there.right, right: width - there.left };
    const isTurned =
      isNear(left, mirrored.left) ||
      isNear(right, mirrored.right) ||
      isNear(left + right, mirrored.left + mirrored.right);
    return !isTurned && (isNear(left, there.left) || isNear(right, there.right)) ? [name] : [];
  });
}

/** Opens one thing after another, in one language, and tells where all stands in each. */
async function placesIn(locale: 'en' | 'ar', page: Page, isSignedIn: boolean) {
  const places: Record<string, Places> = {};
  const note = async (name: string) => {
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
    else await isAppReady(page);
  };
  await start();
  for (const name of await openableScreens(page)) {
    if (name === 'DevMenuNavigator') continue;
    await openScreen(page, name, screenParameters[name]);
    await note(name);
  }
  if (!isSignedIn) return places;

  await start();
  for (const part of partsOfTheHome(page)) {
    await page.getByTestId(part).click();
    await note(part);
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
    await note(name);
    await goBack(page);
  }
  return places;
}

for (const isSignedIn of [false, true]) {
  test(`Arabic stands as in a mirror ${isSignedIn ? 'at home and on a board' : 'before a sign-in'}`, async ({
    page,
  }) => {
    test.slow();
    if (isSignedIn) await beSignedIn(page);
    const english = await placesIn('en', page, isSignedIn);
    const inArabic = await placesIn('ar', page, isSignedIn);
    const { width } = page.viewportSize()!;
    const names = Object.entries(english).flatMap(([screen, places]) =>
      unturned(places, inArabic[screen]!, width).map((name) => `${screen}: ${name}`),
    );
    expect(names).toEqual([]);
  });
}

test('the titles of the home are whole where their words are long', async ({ page, viewport }) => {
  test.skip(viewport!.width > 600);
  await beSignedIn(page);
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

test('the names in the side bar are whole where they are long', async ({ page, viewport }) => {
  test.skip(viewport!.width < 600);
  await beSignedIn(page);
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

const inGerman = (page: Page, name: string) =>
  page.getByRole('button', { name: String(german[name]), exact: true }).last();

test('long words in large letters push no button off the screen', async ({ page, viewport }) => {
  test.skip(viewport!.width > 600);
  const expectWhole = (name: string) => expect(inGerman(page, name)).toBeInViewport({ ratio: 1 });
  await enlargeText(page, 2);
  await beSignedIn(page);
  await page.setViewportSize({ width: 360, height: 740 });
  await page.goto('/?locale=de');

  await openVolcanoes(page);
  await page.getByTestId('search-posts-button').click();
  await page.getByTestId('search-posts-filter-button').click();
  await expectWhole('Reset all');
  await expectWhole('Done');
  await inGerman(page, 'Done').click();

  await page.getByLabel(String(german['New post'])).click();
  await inGerman(page, 'More').click();
  await inGerman(page, 'Poll').press('Enter');
  await expectWhole('Add');
  await expectWhole('Close');
  await goBack(page);
  await goBack(page);

  await page.getByTestId('settings.button').click();
  await inGerman(page, 'Wallpaper').click();
  await page.getByRole('menuitem', { name: String(german.Custom) }).click();
  await inGerman(page, 'Link').click();
  await expectWhole('Submit');
});

test('a long hint takes a tap on each of its lines', async ({ page, viewport }) => {
  test.skip(viewport!.width > 600);
  await beSignedIn(page);
  await page.goto('/?locale=de');
  await openVolcanoes(page);
  await page.getByRole('menuitem', { name: String(german.Share), exact: true }).click();
  await page.getByRole('button', { name: String(german['Add or edit members']) }).click();
  const hint = page.getByText(String(german['Add member by name, username or email...']));
  const { height } = (await hint.boundingBox())!;
  await hint.click({ position: { x: 20, y: height - 4 } });
  await expect(page.getByRole('searchbox')).toBeFocused();
});
