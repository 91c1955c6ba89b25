import { readFileSync } from 'node:fs';
import path from 'node:path';
import { chromium as browserType, type Browser } from '@playwright/test';
import { signIn } from '../../e2e/corkel';
import { allStored, stateFile, storeTexts } from '../../e2e/stored';
import { median, report } from './figures';
import { openTab } from './tab';

const rounds = 9;
const slowdown = 4;
const phone = { width: 390, height: 844 };

type Addresses = { corkel: string; yardstick: string };

/** Time and script until the first screen can be used, each round in a browser that knows nothing yet. */
export async function reportStart({
  chromium,
  corkel,
  yardstick,
}: Addresses & { chromium?: string }) {
  const browser = await browserType.launch({ executablePath: chromium });
  const stored = await storedSignIn(browser, corkel);
  const starts: Record<string, Start> = {
    yardstick: { address: yardstick, text: 'Yardstick' },
    'signed out': { address: corkel, text: 'Join a corkel as a guest' },
    'signed in': { address: corkel, text: 'Volcanoes', stored },
  };

  const measured = Object.entries(starts).map(([name, start]) => ({
    name,
    start,
    times: [] as number[],
    sizes: [] as number[],
  }));
  for (let round = 0; round < rounds; round += 1) {
    for (const { start, times, sizes } of measured) {
      const { time, size } = await measureStart(browser, start);
      times.push(time);
      sizes.push(size);
    }
  }
  await browser.close();

  const [empty, ...ours] = measured;
  for (const { name, times } of ours) {
    report(`Time to the first screen, ${name}`, median(times), median(empty!.times), 'ms');
  }
  for (const { name, sizes } of ours) {
    report(`Script before the first screen, ${name}`, median(sizes), median(empty!.sizes), 'kB');
  }
}

async function storedSignIn(browser: Browser, baseURL: string) {
  const page = await browser.newPage({ baseURL, locale: 'en-US', viewport: phone });
  await signIn(page);
  await page.getByText('Volcanoes').waitFor();
  // The stores write a little later.
  const user = 'ada@corkel.test';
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
  /** Stands on something that the person can press on the first screen. */
  text: string;
  /** What an earlier run left in the browser. */
  stored?: Record<string, string>;
};

const watchStart = readFileSync(path.join(__dirname, 'watchStart.js'), 'utf8');

async function measureStart(browser: Browser, { address, text, stored }: Start) {
  const tab = await openTab(browser, phone);
  await tab.open(`${address}/favicon.ico`);
  if (stored) await tab.evaluate(`(${storeTexts})(${JSON.stringify(stored)})`);
  await tab.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await tab.open(address, `${watchStart}; watchStart(${JSON.stringify(text)})`);
  const start: { time: number; size: number } = await tab.evaluate('start');
  await tab.close();
  return start;
}
