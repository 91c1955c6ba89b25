/*
 * Tests how a phone's lists of boards cope with failed requests. In the first test, a route in the
 * browser refuses the second page of a list and counts the attempts. In the second, the service
 * drops requests and the browser goes offline, so the boards have to come from what the app
 * stored, until signing out deletes it.
 */
import { expect, openAccount, signIn, test } from './fixtures';
import { allStored } from './stored';

test.skip(({ viewport }) => viewport!.width > 600, 'Phone layout only');

test('retries loading a page of a list only when the user scrolls again', async ({ page }) => {
  // The brackets of `page[number]` are encoded in the address. The first page doesn't match and
  // loads normally.
  const secondPage = /\/api\/7\/walls\?.*page%5Bnumber%5D=2/;
  let refusals = 0;
  await page.route(secondPage, (route) => {
    refusals += 1;
    return route.fulfill({ json: { errors: [{ status: '500', title: 'Out of order' }] } });
  });
  await signIn(page);
  await openAccount(page);

  const rows = page.getByRole('button', { name: /Made by/ });
  const retry = page.getByRole('button', { name: 'Try again' });
  await rows.first().hover();
  await expect(async () => {
    await page.mouse.wheel(0, 5000);
    await expect(retry).toBeInViewport({ timeout: 2000 });
  }).toPass();
  const refusalsBefore = refusals;
  const rowsOfFirstPage = await rows.count();
  await page.waitForTimeout(500); // an endless retry would have sent many requests by now
  // The last scroll may have sent one more request.
  expect(refusals).toBeLessThanOrEqual(refusalsBefore + 1);

  await page.unroute(secondPage);
  // A small movement is enough to request the page again, without touching the retry button.
  await page.mouse.wheel(0, -50);
  await expect(retry).toHaveCount(0);
  await expect.poll(() => rows.count()).toBeGreaterThan(rowsOfFirstPage);
});

test('shows previously loaded boards during an outage, covers them while offline, and deletes them when the user signs out', async ({
  page,
  context,
  service,
  log,
}) => {
  const board = page.getByRole('button', { name: /^Volcanoes. Made by/ });
  // Gives a pair of name and content, or `undefined` once nothing is stored under such a name.
  const findStoredLists = async () =>
    Object.entries(await allStored(page)).find(([name]) => /seen/.test(name));
  await signIn(page);
  await expect(board).toBeVisible();
  await expect.poll(findStoredLists).toContainEqual(expect.stringContaining('Volcanoes'));
  // The header reads "Bearer", a space and the token, so the second part is the token. It must not
  // end up among the stored lists.
  const token = log.last('/session')!.headers.authorization!.split(' ')[1]!;
  expect((await findStoredLists())![1]).not.toContain(token);

  // After the reload, the service can't deliver any boards, so a visible card must come from
  // storage.
  service.control.addFault({ host: 'corkel.test', drop: 'request' });
  await page.reload();
  await expect(board).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Ok' }).click();
  await board.click({ trial: true }); // checks that nothing covers the board
  await context.setOffline(true);
  await expect(page.getByText('You are offline.')).toBeVisible();
  // The card is still in the page, but Playwright refuses the click because another element would
  // receive it.
  await expect(board.click({ trial: true, timeout: 1000 })).rejects.toThrow('intercepts pointer');

  await context.setOffline(false);
  service.control.clearFaults();
  await page.reload();
  await page.getByTestId('tab-bar-more').click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();
  await expect.poll(findStoredLists).toBeUndefined();
});
