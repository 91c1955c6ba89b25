/*
 * Measures starts of Corkel and of two minimal apps, and prints three ratios of median times and
 * two sizes of JavaScript. It signs in once and copies the browser storage of that run, which
 * measureStart then puts into a fresh profile before it opens the app. A script that runs ahead of
 * the page's own ones gets the expected text, and the time and size are read from the page
 * afterwards.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { Browser } from '@playwright/test';
import { signIn } from '../../e2e/fixtures';
import { allStored, stateFile, storeTexts } from '../../e2e/stored';
import { median, reportRatio, reportSize } from './figures';
import { launchBrowser, phoneViewport } from './phonePage';
import { openTab } from './tab';

const rounds = 9;
const slowdown = 4;

type Addresses = Record<'corkel' | 'emptyApp' | 'bareHome', string>;

/** Compares how long Corkel and two minimal apps take to start. Each round uses a new browser profile. */
export async function reportStart({ corkel, emptyApp, bareHome }: Addresses) {
  const browser = await launchBrowser();
  const stored = await storedSignIn(browser, corkel);
  const home = { address: corkel, text: 'Volcanoes', stored };
  const share = { ...home, path: '/?share=Buy%20milk' };
  const welcome = { address: corkel, text: 'Join a corkel as a guest' };
  const comparisons = [
    compare('Start signed in / a minimal dashboard', home, {
      address: bareHome,
      text: 'Volcanoes',
    }),
    compare('Start to share / a minimal dashboard', share, {
      address: bareHome,
      text: 'Volcanoes',
    }),
    compare('Start signed out / an empty app', welcome, { address: emptyApp, text: 'Yardstick' }),
  ];
  for (let round = 0; round < rounds; round += 1) {
    for (const { sides } of comparisons) {
      // Both sides take turns within a round, so a machine that slows down during the run affects
      // both.
      for (const { start, measured } of sides) measured.push(await measureStart(browser, start));
    }
  }
  await browser.close();

  for (const { title, sides } of comparisons) {
    const [ours, theirs] = sides.map(({ measured }) => median(measured.map(({ time }) => time)));
    reportRatio(title, ours!, theirs!);
  }
  // This relies on the order of the comparisons: the first one is the signed-in start, and its
  // first side is Corkel. The size is that of the first round.
  reportSize('JavaScript before the dashboard', comparisons[0]!.sides[0]!.measured[0]!.size);
  reportSize('JavaScript before the share screen', comparisons[1]!.sides[0]!.measured[0]!.size);
}

const compare = (title: string, ours: Start, theirs: Start) => ({
  title,
  sides: [ours, theirs].map((start) => ({ start, measured: [] as Measured[] })),
});

async function storedSignIn(browser: Browser, baseURL: string) {
  const page = await browser.newPage({ baseURL, locale: 'en-US', viewport: phoneViewport });
  await signIn(page);
  await page.getByText('Volcanoes').waitFor();
  // The app saves its state after a short delay, so wait until it is stored.
  const user = 'ada@corkel.test';
  // The text on the screen doesn't prove that anything is stored, so this looks for the user in
  // the state file and for the board in any stored text.
  const isWritten = (texts: Record<string, string>) =>
    texts[`files/${stateFile}`]?.includes(user) &&
    Object.values(texts).some((text) => text.includes('Volcanoes'));
  let stored = await allStored(page);
  while (!isWritten(stored)) stored = await allStored(page);
  await page.close();
  return stored;
}

type Start = {
  address: string;
  path?: string;
  /** A text on the first screen. The app has started as soon as the user can press it. */
  text: string;
  /** The browser storage of an earlier run in which the user signed in. */
  stored?: Record<string, string>;
};

type Measured = { time: number; size: number };

const watchStart = readFileSync(path.join(__dirname, 'watchStart.js'), 'utf8');

async function measureStart(
  browser: Browser,
  { address, path = '', text, stored }: Start,
): Promise<Measured> {
  const tab = await openTab(browser);
  // Storage belongs to an origin, so a page of the app's address must be open before storage can
  // be filled. An icon does this without running the app.
  await tab.open(`${address}/favicon.ico`);
  if (stored) await tab.evaluate(`(${storeTexts})(${JSON.stringify(stored)})`);
  // Throttle after filling the storage, so that this step isn't slowed down too.
  await tab.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await tab.open(address + path, `${watchStart}; watchStart(${JSON.stringify(text)})`);
  const measured: Measured = await tab.evaluate('start');
  await tab.close();
  return measured;
}
