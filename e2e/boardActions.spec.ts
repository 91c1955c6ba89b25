/*
 * Works through the menu of a board's card in the dashboard's list, on phones only. Before each
 * test, the user is signed in and the Volcanoes card is visible, so a test can open a menu at
 * once. Archiving, deleting and leaving are each tried first in a way that must fail, through a
 * refusal or a wrong code, and then again with success. The toasts tell the two outcomes apart.
 */
import type { Page } from '@playwright/test';
import { expect, signIn, test } from './fixtures';

test.skip(({ viewport }) => viewport!.width > 600, 'Phone layout only');

const refusal = { errors: [{ status: '403', title: 'Not today' }] };

const toast = (page: Page, text: string) => page.getByText(text, { exact: true });
/**
 * The pattern is anchored at the start because the card's menu button also contains the title, but
 * at the end of its name. The title becomes part of the pattern, so it must not contain special
 * characters.
 */
const board = (page: Page, title: string) =>
  page.getByRole('button', { name: new RegExp(`^${title}\\. Made by`) });
const menuEntry = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true });

async function openMenu(page: Page, title: string) {
  await page.getByRole('button', { name: `Show more menu of corkel: ${title}` }).click();
  await expect(page.getByRole('dialog')).toBeVisible();
}
/**
 * Given a list, `toHaveText` compares number and order too, so an extra entry fails just as a
 * missing one does.
 */
const expectEntries = (page: Page, ...names: string[]) =>
  expect(page.getByRole('dialog').getByTestId(/^list-item-/)).toHaveText(
    names.map((name) => new RegExp(`${name}$`)), // the text begins with the icon's character
  );

test.beforeEach(async ({ page }) => {
  await signIn(page);
  await expect(board(page, 'Volcanoes')).toBeVisible();
});

test('archives a board once the service confirms it, and lists the board under "Archived"', async ({
  page,
  service,
  log,
}) => {
  await openMenu(page, 'Volcanoes');
  await expectEntries(
    page,
    'Edit bookmark',
    'Copy link',
    'Archive corkel',
    'Remove from recents',
    'Delete',
  );
  service.control.addFault({ path: '/api/7/walls/*/archive', json: refusal, times: 1 });
  await menuEntry(page, 'Archive corkel').click();
  // The fault replaces only the body, so the refusal arrives with status 200. The app has to find
  // the `errors` in the body and must not report success.
  await expect.poll(() => log.last('/api/7/walls/101/archive')?.status).toBe(200);
  const refused = page.getByRole('alertdialog');
  await expect(refused).toContainText('Not today');
  await refused.getByRole('button', { name: 'Ok' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(toast(page, 'Corkel archived')).toHaveCount(0);

  await openMenu(page, 'Volcanoes');
  await menuEntry(page, 'Archive corkel').click();
  await expect(toast(page, 'Corkel archived')).toBeVisible();
  await expect(board(page, 'Volcanoes')).toHaveCount(0);

  await page.getByRole('button', { name: 'Back to Accounts' }).click();
  await page.getByTestId('list-item-user:7').click();
  await page.getByRole('button', { name: 'Folder: Archived' }).click();
  await openMenu(page, 'Volcanoes');
  await menuEntry(page, 'Unarchive corkel').click();
  await expect(toast(page, 'Corkel unarchived')).toBeVisible();
  // The "Archived" folder is still open here, so the board has to leave this list as well.
  await expect(board(page, 'Volcanoes')).toHaveCount(0);
});

test('bookmarks a board in several folders, and removes it from all of them at once', async ({
  page,
  log,
}) => {
  await openMenu(page, 'School rules');
  await menuEntry(page, 'Add bookmark').click();
  const chosen = page.getByRole('dialog').locator('[aria-current=true]');
  await expect(page.getByRole('heading', { name: 'Choose a folder' })).toBeVisible();
  // `entries` counts from 0: after "Favorites" one folder is marked, after "Book club" two. The
  // first choice must therefore stay marked.
  for (const [count, folder] of ['Favorites', 'Book club'].entries()) {
    await page.getByRole('button', { name: `Folder: ${folder}` }).click();
    await expect(chosen).toHaveCount(count + 1);
  }
  const added = log.all('/api/7/bookmarks').filter(({ method }) => method === 'POST');
  // "Favorites" is requested without a folder ID, hence `undefined`, while "Book club" sends its
  // own.
  expect(added.map(({ query }) => query.folderId)).toEqual([undefined, '32']);

  await page.getByRole('button', { name: 'Unbookmark all' }).click();
  await expect(chosen).toHaveCount(0);
});

test('deletes a board only when the user enters the right code', async ({ page, service, log }) => {
  await openMenu(page, 'Volcanoes');
  await menuEntry(page, 'Delete').click();
  const text = page.getByText('Enter this code to proceed');
  // Reads the code from the screen on each call, because a wrong entry replaces it.
  const code = async () => (await text.innerText()).match(/\d{4}/)![0];
  const field = page.getByLabel('Delete this corkel?');

  const first = await code();
  // Always a wrong code: "0000", or "0001" if "0000" happens to be the right one.
  await field.fill(first === '0000' ? '0001' : '0000');
  await menuEntry(page, 'Delete').click();
  await expect(field).toHaveValue('');
  await expect(text).not.toContainText(first);
  // The app itself must stop a wrong code, before any request for the board is sent.
  expect(log.all('/walls/101')).toEqual([]);

  // The deleted board must disappear from the list even if the list can't be reloaded.
  service.control.addFault({ path: '/api/7/walls', json: refusal });
  await field.fill(await code());
  await menuEntry(page, 'Delete').click();
  await expect(toast(page, 'Corkel deleted')).toBeVisible();
  await expect(board(page, 'Volcanoes')).toHaveCount(0);
  expect(log.last('/walls/101')?.method).toBe('DELETE');
});

test("lets the user leave another user's board, but not delete it", async ({ page, service }) => {
  await openMenu(page, 'Roman roads');
  // Unlike in the menu of Volcanoes, archiving and deleting are missing here, and leaving is
  // offered instead.
  await expectEntries(
    page,
    'Edit bookmark',
    'Copy link',
    'Remove from recents',
    'Leave this corkel',
  );
  await menuEntry(page, 'Leave this corkel').click();
  const leave = page.getByRole('button', { name: 'Leave', exact: true });
  service.control.addFault({ path: '*/wall_collaborators/leave', json: refusal, times: 1 });
  await leave.click();
  await expect(page.getByText('Not today')).toBeVisible();
  await page.getByRole('button', { name: 'Okay' }).click();
  await expect(toast(page, 'Left corkel')).toHaveCount(0);

  // The question must still be open after the refusal, as the menu is not opened again. The fault
  // applied only once, so this attempt succeeds.
  await leave.click();
  await expect(toast(page, 'Left corkel')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});
