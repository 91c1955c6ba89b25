import type { Page } from '@playwright/test';
import { openVolcanoes } from './boardPage';
import { signInAndWait, expect, isPhone, openAccount, signIn, test } from './fixtures';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const menus = (page: Page) => page.getByRole('button', { name: /^Show more menu of corkel: / });

test('lists all boards of a gallery format, even if each page of results holds only one board', async ({
  page,
}) => {
  // The service returns one board per page, and only three of the boards are maps.
  await page.route(/\/api\/7\/walls\?/, (route, request) =>
    route.continue({ url: request.url().replace('size%5D=20', 'size%5D=1') }),
  );
  await signIn(page);
  if (isPhone(page)) await button(page, 'Back to Accounts').click();
  await page.getByText('Gallery', { exact: true }).click();
  await button(page, 'Gallery: Map').click();
  await expect(menus(page)).toHaveCount(3);
});

test('scrolls a list to the top when its sort order changes, even back to an earlier one', async ({
  page,
}) => {
  const board = (title: string) => page.getByText(title, { exact: true });
  const sortBy = async (name: RegExp) => {
    if (isPhone(page)) await button(page, 'Sort menu').click();
    await page.getByRole('button', { name }).click();
  };
  await signIn(page);
  await openAccount(page);
  await expect(board('Volcanoes')).toBeInViewport();
  await sortBy(/(by |^)name$/i);
  await expect(board('Ancient Egypt')).toBeInViewport();
  await menus(page).first().hover();
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    await expect(board('Ancient Egypt')).not.toBeInViewport({ timeout: 500 });
  }).toPass();
  await sortBy(/Last modified$/);
  await expect(board('Volcanoes')).toBeInViewport();
});

test('loads the next page of search results after a page without new results, but not after a failed page', async ({
  page,
}) => {
  const requestedPages: string[] = [];
  let isBroken = true;
  // The second page repeats the first one, and the third holds the results of the actual second page.
  await page.route(/\/tavermund\/search\/images\?.*page=/, async (route, request) => {
    const url = request.url();
    const number = new URL(url).searchParams.get('page')!;
    requestedPages.push(number);
    if (number === '3' && isBroken) return route.fulfill({ json: { error: 'Too busy' } });
    const response = await route.fetch({ url: url.replace(/\d$/, `${Number(number) - 1}`) });
    const { links, ...reply } = await response.json();
    const next = links.next?.replace(/\d$/, '3') ?? null;
    return route.fulfill({ response, json: { ...reply, links: { ...links, next } } });
  });
  await signInAndWait(page);
  await openVolcanoes(page);
  await page.getByLabel('New post').click();
  await button(page, 'More').click();
  const field = page.getByPlaceholder(/^Search/);
  await field.fill('cats');
  await field.press('Enter');

  await expect(button(page, 'Try again')).toBeAttached();
  await page.waitForTimeout(1000); // an endless retry would have sent many requests by now
  expect(requestedPages).toEqual(['2', '3']);
  isBroken = false;
  // Dispatch the event directly. A click would scroll the list first, which also makes it retry.
  await button(page, 'Try again').dispatchEvent('click');
  await expect(button(page, 'cats long ago (2)')).toBeAttached();
  await expect(button(page, 'Try again')).toHaveCount(0);
});
