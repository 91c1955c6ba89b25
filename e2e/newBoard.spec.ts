import type { Page } from '@playwright/test';
import { currentRoute, expect, signIn, test } from './corkel';
import { expectAccessible } from './accessibility';

const walls = '/api/7/walls';
const made = (log: { all: (path: string) => { method: string; body: unknown }[] }) =>
  log.all(walls).filter(({ method }) => method === 'POST');
const accounts = (page: Page) => page.getByRole('button', { name: /^Make in/ });

async function makeIn(page: Page, name: string) {
  await accounts(page).click();
  await page.getByRole('button', { name: `Switch to ${name}` }).click();
  await expect(accounts(page)).toContainText(name);
}

test.beforeEach(async ({ page }) => {
  await signIn(page);
  await page.getByTestId(/^(tab-bar-create|make-button)$/).click();
  await expect(page.getByText('Choose a format')).toBeVisible();
});

test('a board is made in the chosen account, grouped as its format wants it', async ({
  page,
  log,
}) => {
  await expectAccessible(page);
  // The science department has the same number as Ada herself.
  await makeIn(page, 'Science Department');
  log.clear();
  await page.getByRole('button', { name: 'Sections', exact: true }).first().click();
  await expect.poll(async () => (await currentRoute(page))?.name).toBe('CorkelScreen');
  expect(made(log).map(({ body }) => body)).toEqual([
    { viz: 'grid', library_id: 7, wish_arrangement: { group_by: 'section' } },
  ]);
  await expect.poll(() => log.last('/api/1/dashboard/libraries')?.status).toBe(200);
});

test('a board that the service did not make is tried again', async ({ page, service, log }) => {
  const refusal = { error: 'Too many corkels' };
  service.control.addFault({ method: 'POST', path: walls, json: refusal, times: 1 });
  await page.getByRole('button', { name: 'Stream', exact: true }).click();
  await expect(page.getByText('Too many corkels')).toBeVisible();
  expect((await currentRoute(page))?.name).toBe('DashboardContainer');

  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.poll(async () => (await currentRoute(page))?.name).toBe('CorkelScreen');
  expect(made(log).map(({ body }) => body)).toEqual([{ viz: 'stream' }, { viz: 'stream' }]);
});

test('the formats can be asked for again, and come by themselves with the network', async ({
  page,
  context,
  service,
}) => {
  const create = page.getByTestId(/^(tab-bar-create|make-button)$/);
  const format = page.getByRole('button', { name: 'Stream', exact: true });
  const refusal = { errors: [{ status: '500', title: 'Out of order' }] };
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
  service.control.clearFaults();
  await context.setOffline(true);
  await context.setOffline(false);
  await expect(format).toBeVisible();
});

test('a class cannot make boards unless its teacher allows it', async ({ page, log }) => {
  await makeIn(page, 'Staff Training');
  const reason = 'A teacher has disabled permissions for making new corkels.';
  await expect(page.getByText(reason)).toBeVisible();
  await page.getByRole('button', { name: 'Stream', exact: true }).click({ force: true });
  expect(made(log)).toEqual([]);

  await makeIn(page, 'Ada Lindqvist');
  await expect(page.getByText(reason)).toBeHidden();
});

test('a format shows its picture for as long as it is held', async ({ page, log, viewport }) => {
  const format = page.getByRole('button', { name: 'Stream', exact: true });
  await format.hover();
  await page.mouse.down();
  const picture = viewport!.width < 600 ? 'preview_mobile' : 'preview';
  const address = `https://static.corkel.test/formats/stream/${picture}.png`;
  const preview = page.locator(`img[src*="${encodeURIComponent(address)}"]`);
  await expect(preview).toBeVisible();
  await page.mouse.up();
  await expect(preview).toHaveCount(0);
  expect(made(log)).toEqual([]);
});

test('the last of many accounts is in reach', async ({ page }) => {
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
  await page.getByRole('button', { name: 'Switch to School 1', exact: true }).hover();
  await page.mouse.wheel(0, 5000);
  const last = page.getByRole('button', { name: 'Switch to School 15' });
  await expect(last).toBeInViewport({ ratio: 1 });
});
