import type { Page } from '@playwright/test';
import { currentRoute, expect, signIn, test } from './fixtures';
import { expectAccessible } from './accessibility';

const search = '/api/1/search/corkels.json';
const openJoining = (page: Page) => page.getByTestId(/^(tab-bar-join|join-button)$/).click();

test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

test('offers to open a board when its link is in the clipboard, and ignores any other text', async ({
  page,
  log,
}) => {
  const copy = (text: string) => page.evaluate((text) => navigator.clipboard.writeText(text), text);
  await signIn(page);
  await copy('Milk, eggs, volcanoes');
  await openJoining(page);
  await expect(page.getByText('Scan QR Code')).toBeVisible();
  await expect(page.getByText('Detected in clipboard')).toHaveCount(0);

  // As if the user had copied the link in another app and then returned.
  await copy('https://corkel.test/ann_okafor/roman_roads');
  await page.evaluate(() => window.dispatchEvent(new Event('focus')));
  await expect(page.getByText('Detected in clipboard')).toBeVisible();
  const lookups = log.everything().filter(({ path }) => path.startsWith('/walls/address:'));
  expect(lookups.map(({ path }) => path)).toEqual(['/walls/address:ann_okafor/roman_roads']);
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Roman roads' }).last().click();
  await expect.poll(async () => (await currentRoute(page))?.name).toBe('CorkelScreen');
});

test('searches when the user stops typing or presses Enter', async ({ page, log }) => {
  await page.clock.install();
  await signIn(page);
  await page.getByTestId(/^(tab-bar-search|search-button)$/).click();
  const field = page.getByTestId('search-input');
  await expect(field).toBeFocused();
  // Stop the clock, because a busy machine may take longer between two keystrokes than the search waits.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 60_000));
  await field.pressSequentially('roman');
  await page.clock.resume();
  const found = page.getByRole('button', { name: /^Roman roads/ }).last();
  await expect(found).toBeVisible();
  await expect.poll(() => log.all(search).map(({ query }) => query.q)).toEqual(['roman']);

  await field.fill('plan');
  await field.press('Enter');
  await expect.poll(() => log.last(search)?.query.q).toBe('plan');
  await expect(page.getByRole('button', { name: /^Plant diary/ }).last()).toBeVisible();

  await field.fill('zeppelin');
  await field.press('Enter');
  await expect(page.getByText('No results found.')).toBeVisible();
});
