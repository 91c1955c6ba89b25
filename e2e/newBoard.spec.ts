/*
 * Tests the screen where a user picks a format and so creates a board. The hook signs in and opens
 * that screen, then each test acts on the page and compares the result with what is shown or with
 * the requests in the log. Faults in the service and replaced replies bring about errors and long
 * lists. A test that reloads the page has to open the screen again itself, because the hook runs
 * only once per test.
 */
import type { Page } from '@playwright/test';
import { currentRoute, expect, type RequestLog, signIn, test } from './fixtures';
import { expectAccessible } from './accessibility';

const walls = '/api/7/walls';
const getCreationRequests = (log: RequestLog) =>
  log.all(walls).filter(({ method }) => method === 'POST');
const accounts = (page: Page) => page.getByRole('button', { name: /^Make in/ });

/**
 * Waits at the end until the button shows the new name. Otherwise a test could press a format
 * while the previous account is still selected.
 */
async function selectAccount(page: Page, name: string) {
  await accounts(page).click();
  await page.getByRole('button', { name: `Switch to ${name}` }).click();
  await expect(accounts(page)).toContainText(name);
}

test.beforeEach(async ({ page }) => {
  await signIn(page);
  await page.getByTestId(/^(tab-bar-create|make-button)$/).click();
  await expect(page.getByText('Choose a format')).toBeVisible();
});

test('creates a board in the selected account, grouped as its format requires', async ({
  page,
  log,
}) => {
  await expectAccessible(page);
  // The library "Science Department" has the same ID as the user Ada.
  await selectAccount(page, 'Science Department');
  // Drops the requests made so far, so the last check passes only if the libraries are requested
  // again after this point.
  log.clear();
  await page.getByRole('button', { name: 'Sections', exact: true }).first().click();
  await expect.poll(async () => (await currentRoute(page))?.name).toBe('CorkelScreen');
  expect(getCreationRequests(log).map(({ body }) => body)).toEqual([
    { viz: 'grid', library_id: 7, wish_arrangement: { group_by: 'section' } },
  ]);
  await expect.poll(() => log.last('/api/1/dashboard/libraries')?.status).toBe(200);
});

test("offers to retry when a board can't be created", async ({ page, service, log }) => {
  const refusal = { error: 'Too many corkels' };
  // The fault applies once: the first POST is refused and the retry goes through. The log holds
  // both, hence the two equal bodies below.
  service.control.addFault({ method: 'POST', path: walls, json: refusal, times: 1 });
  await page.getByRole('button', { name: 'Stream', exact: true }).click();
  await expect(page.getByText('We made an error while making your corkel.')).toBeVisible();
  expect((await currentRoute(page))?.name).toBe('DashboardContainer');

  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.poll(async () => (await currentRoute(page))?.name).toBe('CorkelScreen');
  expect(getCreationRequests(log).map(({ body }) => body)).toEqual([
    { viz: 'stream' },
    { viz: 'stream' },
  ]);
});

test('reloads the formats when the user retries or when the connection returns', async ({
  page,
  context,
  service,
}) => {
  const create = page.getByTestId(/^(tab-bar-create|make-button)$/);
  const format = page.getByRole('button', { name: 'Stream', exact: true });
  const refusal = { errors: [{ status: '500', title: 'Out of order' }] };
  // Without `times`, the fault stays until `clearFaults`, so an automatic retry can't load the
  // formats before the button is pressed.
  service.control.addFault({ path: '/api/7/wall_layouts', json: refusal });
  await page.reload();
  await create.click();
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect(retry).toBeVisible();
  service.control.clearFaults();
  await retry.click();
  await expect(format).toBeVisible();

  service.control.addFault({ path: '/api/7/wall_layouts', json: refusal });
  await page.reload();
  await create.click();
  await expect(retry).toBeVisible();
  // The fault has to go before the connection returns, because nothing is pressed afterwards and
  // the reload must succeed by itself.
  service.control.clearFaults();
  await context.setOffline(true);
  await context.setOffline(false);
  await expect(format).toBeVisible();
});

test('does not create boards in a library where a teacher has disabled new boards', async ({
  page,
  log,
}) => {
  await selectAccount(page, 'Staff Training');
  const reason = 'A teacher has disabled permissions for making new corkels.';
  await expect(page.getByText(reason)).toBeVisible();
  // `force` skips Playwright's check that the button is enabled, so the click is really sent.
  await page.getByRole('button', { name: 'Stream', exact: true }).click({ force: true });
  expect(getCreationRequests(log)).toEqual([]);

  await selectAccount(page, 'Ada Lindqvist');
  await expect(page.getByText(reason)).toBeHidden();
});

test('shows the preview of a format while the format is pressed', async ({
  page,
  log,
  viewport,
}) => {
  const format = page.getByRole('button', { name: 'Stream', exact: true });
  await format.hover();
  await page.mouse.down();
  const picture = viewport!.width < 600 ? 'preview_mobile' : 'preview';
  const address = `https://static.corkel.test/formats/stream/${picture}.png`;
  // The `src` holds the address in encoded form, with `/` as `%2F` and `:` as `%3A`, so the plain
  // address would not match.
  const preview = page.locator(`img[src*="${encodeURIComponent(address)}"]`);
  await expect(preview).toBeVisible();
  await page.mouse.up();
  await expect(preview).toHaveCount(0);
  expect(getCreationRequests(log)).toEqual([]);
});

test('scrolls to the last of many accounts', async ({ page }) => {
  await page.route(/\/api\/1\/dashboard\/libraries/, async (route) => {
    const response = await route.fetch();
    const { data } = await response.json();
    const schools = Array.from({ length: 15 }, (_, index) => ({
      attributes: { ...data[0].attributes, id: 900 + index, name: `School ${index + 1}` },
    }));
    return route.fulfill({ response, json: { data: [...data, ...schools] } });
  });
  await page.reload();
  await page.getByTestId(/^(tab-bar-create|make-button)$/).click();
  await accounts(page).click();
  // Without `exact`, the name would also match School 10 to School 15. Hovering puts the mouse
  // over the list, so that the wheel scrolls it.
  await page.getByRole('button', { name: 'Switch to School 1', exact: true }).hover();
  await page.mouse.wheel(0, 5000);
  const last = page.getByRole('button', { name: 'Switch to School 15' });
  await expect(last).toBeInViewport({ ratio: 1 });
});
