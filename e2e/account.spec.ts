import type { Page } from '@playwright/test';
import { currentRoute, expect, expectSignedIn, isPhone, signIn, test } from './fixtures';
import { expectAccessible } from './accessibility';

const feed = (page: Page) => page.frameLocator('iframe');

async function openNews(page: Page) {
  if (isPhone(page)) await page.getByTestId('tab-bar-more').click();
  await page.getByTestId(/^(whats-new|news-button)$/).click();
}

test("shows the announcements without their own header, and opens their search with the app's button", async ({
  page,
  context,
}) => {
  await signIn(page);
  if (!isPhone(page)) await expect(page.getByTestId('unread-news')).toBeVisible();
  await openNews(page);
  const field = feed(page).getByRole('searchbox');
  const opener = page.getByRole('button', { name: 'Search', exact: true });
  await expect(feed(page).getByText('Voice notes')).toBeVisible();
  await expect(feed(page).locator('.header')).toBeHidden();

  await opener.click();
  await expect(field).toBeFocused();
  await expect(opener).toBeHidden();
  await field.fill('timeline');
  await expect(feed(page).getByText('Voice notes')).toBeHidden();

  const opened = context.waitForEvent('page');
  await field.fill('');
  await feed(page).getByRole('link', { name: 'Read how it works' }).click();
  expect((await opened).url()).toContain('blog.corkel-tools.test');
  await expect(feed(page).getByText('Voice notes')).toBeVisible();

  if (!isPhone(page)) {
    await page.getByRole('button', { name: 'Close', exact: true }).click();
    await expect(page.getByTestId('unread-news')).toBeHidden();
  }
});

test('inverts the colours of the announcements in dark mode, unless they have a dark theme', async ({
  page,
}) => {
  await page.emulateMedia({ colorScheme: 'dark' });
  await signIn(page);
  const open = async () => {
    await openNews(page);
    await expect(feed(page).getByText('Voice notes')).toBeVisible();
  };
  const root = feed(page).locator('html');
  await open();
  await expect(root).toHaveCSS('filter', 'none');

  await page.route(/\/feed\?reader=/, async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replace('prefers-color-scheme', 'unknown-feature');
    await route.fulfill({ response, body });
  });
  await page.reload();
  await open();
  await expect(root).toHaveCSS('filter', /invert/);
  await page.emulateMedia({ colorScheme: 'light' });
  await expect(root).toHaveCSS('filter', 'none');
});

test('offers to retry when the announcements fail to load', async ({ page, service }) => {
  const path = '/v0/unread/count';
  service.control.addFault({ path, json: { error: 'No such key' } });
  await signIn(page);
  await openNews(page);
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect(retry).toBeVisible();
  service.control.clearFaults();
  await retry.click();
  await expect(feed(page).getByText('Voice notes')).toBeVisible();
});

test('shows "Manage people" only to admins of an organisation, and "Log out" to all users', async ({
  page,
}) => {
  await signIn(page);
  await expectSignedIn(page);
  await expect(page.getByText('Manage people')).toHaveCount(0);
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();

  await signIn(page, 'helen');
  await expectSignedIn(page, 'Helen Marsh');
  await page.getByRole('button', { name: 'Manage people' }).click();
  await expect
    .poll(() => currentRoute(page))
    .toMatchObject({
      name: 'BlankScreen',
      params: { uri: 'https://corkel.test/dashboard/people' },
    });
});
