import { expect, signIn, test } from './corkel';
import { allStored } from './stored';

test.skip(({ viewport }) => viewport!.width > 600, 'As on a phone');

const walls = '/api/7/walls';

test('a page that failed is asked for again when somebody scrolls on, not before', async ({
  page,
  service,
  log,
}) => {
  await signIn(page);
  await page.getByRole('button', { name: 'Back to Accounts' }).click();
  await page.getByTestId('list-item-user:7').click();
  service.control.addFault({ path: walls, delay: 500 });
  await page.getByRole('button', { name: 'Folder: All' }).click();
  const rows = page.getByRole('button', { name: /Made by/ });
  await expect(rows.first()).toBeVisible();
  const pages = () => log.all(walls).map(({ query }) => query['page[number]']);

  service.control.clearFaults();
  const refusal = { errors: [{ status: '500', title: 'Out of order' }] };
  service.control.addFault({ path: walls, json: refusal });
  await rows.first().hover();
  const retry = page.getByRole('button', { name: 'Try again' });
  // A page that was on its way already still arrives.
  await expect(async () => {
    await page.mouse.wheel(0, 5000);
    await expect(retry).toBeVisible({ timeout: 2000 });
  }).toPass();
  const asked = pages().length;
  await page.getByRole('button', { name: 'Sort menu' }).hover();
  await page.waitForTimeout(500); // a loop would ask many times by now
  // What the last scroll asked for may have been on its way.
  expect(pages().length).toBeLessThanOrEqual(asked + 1);

  service.control.clearFaults();
  await rows.last().hover();
  await page.mouse.wheel(0, -50);
  await page.mouse.wheel(0, 5000);
  await expect(retry).toHaveCount(0);
  await expect.poll(() => pages().at(-1)).toBe('3');
});

test('the boards that were seen are there without a connection, until somebody signs out', async ({
  page,
  context,
  service,
  log,
}) => {
  const board = page.getByRole('button', { name: /^Volcanoes. Made by/ });
  const seen = async () =>
    Object.entries(await allStored(page)).find(([name]) => /seen/.test(name));
  await signIn(page);
  await expect(board).toBeVisible();
  await expect.poll(seen).toContainEqual(expect.stringContaining('Volcanoes'));
  const token = log.last('/session')!.headers.authorization!.split(' ')[1]!;
  expect((await seen())![1]).not.toContain(token);

  service.control.addFault({ host: 'corkel.test', drop: 'request' });
  await page.reload();
  await expect(board).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Ok' }).click();
  await context.setOffline(true);
  await expect(page.getByText('You are offline.').first()).toBeVisible();
  await board.click({ trial: true }); // nothing covers it

  await context.setOffline(false);
  service.control.clearFaults();
  await page.reload();
  await page.getByTestId('tab-bar-more').click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();
  await expect.poll(seen).toBeUndefined();
});
