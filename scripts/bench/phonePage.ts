import path from 'node:path';
import { chromium, type CDPSession, type Page } from '@playwright/test';

export const phoneViewport = { width: 390, height: 844 };

export const launchBrowser = () => chromium.launch({ executablePath: process.env.CHROMIUM });

/** Opens a page the size of a phone, and adds the functions of watchBoard.js to it. */
export async function openPhonePage(baseURL: string) {
  const browser = await launchBrowser();
  const page = await browser.newPage({ baseURL, viewport: phoneViewport });
  await page.addInitScript({ path: path.join(__dirname, 'watchBoard.js') });
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  return { browser, page, session };
}

/** Returns how long the page's main thread has worked so far, in milliseconds. */
export async function getWorkTime(session: CDPSession): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  return 1000 * metrics.find(({ name }) => name === 'TaskDuration')!.value;
}

/** Waits until the page has nothing left to do. */
export async function waitUntilIdle(page: Page, session: CDPSession) {
  let before: number;
  let after = await getWorkTime(session);
  do {
    before = after;
    await page.waitForTimeout(1200);
    after = await getWorkTime(session);
  } while (after - before > 30);
}

/** Scrolls the view in the middle of the page, and returns the work per screen in milliseconds. */
export async function measureScrollWork(page: Page, session: CDPSession, screens: number) {
  await page.mouse.move(phoneViewport.width / 2, phoneViewport.height / 2);
  const begin = await getWorkTime(session);
  await scroll(page, screens);
  return ((await getWorkTime(session)) - begin) / screens;
}

export async function scroll(page: Page, screens: number) {
  const steps = 8;
  for (let step = 0; step < screens * steps; step += 1) {
    await page.mouse.wheel(0, phoneViewport.height / steps);
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
}
