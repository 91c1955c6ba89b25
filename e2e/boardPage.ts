import type { Page } from '@playwright/test';
import { currentRoute, expect, followLink } from './fixtures';

export const volcanoesUrl = 'https://corkel.test/ada/volcanoes';

/** The web page of the open board. */
export const board = (page: Page) => page.frameLocator('[title="corkel.webview"]').last();

export const post = (page: Page, subject: string) =>
  board(page)
    .getByRole('article')
    .filter({ has: page.getByRole('heading', { name: subject }) });

/** Opens the board that most tests use, and waits for its posts. */
export async function openVolcanoes(page: Page) {
  await followLink(page, volcanoesUrl);
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
}

/** Opens another board on top of the current screen, and waits until it is open. */
export async function openReadingLog(page: Page) {
  await followLink(page, 'https://corkel.test/ada/reading_log');
  await expect
    .poll(() => currentRoute(page))
    .toMatchObject({ params: { corkel: { title: 'Reading log' } } });
}

/** Returns a panel's web page once the panel has stopped sliding. Playwright would click where the page was before. */
export async function getPanelPage(page: Page, title: string) {
  const frame = page.getByTitle(title, { exact: true });
  await frame.hover({ trial: true }); // not a trial click, which would press the page inside the frame
  return frame.contentFrame();
}

/** The messages that the app has sent to the board's page. */
export const getReceivedMessages = async (page: Page) =>
  board(page)
    .locator('body')
    .evaluate(() => window.corkelPageLog);

/** Sends a message to the app, as the board's page does. */
export const sendToApp = (page: Page, message_type: string, fields: object) =>
  board(page)
    .locator('body')
    .evaluate((_, [type, rest]) => window.tellCorkel(type, rest), [message_type, fields] as const);
