import type { Page } from '@playwright/test';
import { expect, follow } from './corkel';

export const volcanoes = 'https://corkel.test/ada/volcanoes';

/** The web page of the board that is open. */
export const board = (page: Page) => page.frameLocator('[title="corkel.webview"]').last();

export const post = (page: Page, subject: string) =>
  board(page)
    .getByRole('article')
    .filter({ has: page.getByRole('heading', { name: subject }) });

/** Follows a link to the board of most tests, and waits until its posts are there. */
export async function openVolcanoes(page: Page) {
  await follow(page, volcanoes);
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
}

/** The web page in a window that slides in. Playwright itself would press where the page has just been. */
export async function pageAtRest(page: Page, title: string) {
  const frame = page.getByTitle(title, { exact: true });
  await frame.hover({ trial: true }); // the trial of a click would press what lies in the frame
  return frame.contentFrame();
}

/** What the app has said to the page. */
export const heard = async (page: Page) =>
  board(page)
    .locator('body')
    .evaluate(() => window.corkelPageLog);

/** Says something to the app as the page does. */
export const tellApp = (page: Page, message_type: string, fields: object) =>
  board(page)
    .locator('body')
    .evaluate((_, [type, rest]) => window.tellCorkel(type, rest), [message_type, fields] as const);
