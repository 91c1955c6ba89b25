import type { Page } from '@playwright/test';
import { expect, signIn, test } from './fixtures';

test.skip(
  ({ viewport }) => viewport!.width < 1024,
  'Only where folders are shown beside their boards',
);

const folders = (page: Page) => page.getByRole('button', { name: /^Folder: / });
const toast = (page: Page, text: string) => page.getByText(text, { exact: true });

async function openMenu(page: Page, folder: string) {
  const row = page.getByTestId(/^list-item-\d+$/).filter({ hasText: folder });
  await row.getByRole('button', { name: 'More' }).click();
}

test('creates, renames and deletes a folder', async ({ page, service }) => {
  await signIn(page);
  await page.getByRole('button', { name: 'Bookmarks' }).click();
  await page.getByRole('button', { name: 'New Folder' }).click();
  const name = page.getByTestId('prompt-modal-text-field');
  await name.fill('Book club');
  await page.getByRole('button', { name: 'Create' }).click();
  await expect(page.getByText('Name has already been taken')).toBeVisible();
  await page.getByRole('button', { name: 'Dismiss', exact: true }).click();
  await expect(name).toHaveValue('Book club');
  await name.fill('Aardvark');
  await page.getByRole('button', { name: 'Create' }).click();
  await expect(toast(page, 'Folder added')).toBeVisible();
  await expect(folders(page)).toHaveText([
    /Favorites/,
    /Aardvark/,
    /autumn term/,
    /Book club/,
    /Élan workshop/,
  ]);

  await folders(page).filter({ hasText: 'Aardvark' }).click();
  await expect(page.getByText("You haven't added any corkels to this folder.")).toBeVisible();
  await openMenu(page, 'Aardvark');
  await page.getByRole('button', { name: 'Rename folder' }).click();
  await page.getByTestId('prompt-modal-text-field').fill('Zebra');
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByRole('heading', { name: 'Zebra' })).toBeVisible();

  const deleteIt = async () => {
    await openMenu(page, 'Zebra');
    await page.getByRole('button', { name: 'Delete folder' }).click();
    await page.getByRole('button', { name: 'Delete', exact: true }).click();
  };
  service.control.addFault({
    method: 'DELETE',
    path: '/api/folders/*',
    json: { errors: [{ status: '403', title: 'Forbidden', detail: 'This folder has to stay.' }] },
    times: 1,
  });
  await deleteIt();
  await expect(page.getByText('This folder has to stay.')).toBeVisible();
  await expect(toast(page, 'Folder deleted')).toHaveCount(0);
  await page.getByRole('button', { name: 'Ok', exact: true }).click();

  await deleteIt();
  await expect(toast(page, 'Folder deleted')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Favorites' })).toBeVisible();
  await expect(folders(page)).toHaveCount(4);
});

test('keeps the question about a folder open when deleting another one fails', async ({
  page,
  service,
}) => {
  await signIn(page);
  await page.getByRole('button', { name: 'Bookmarks' }).click();
  const askToDelete = async (folder: string) => {
    await openMenu(page, folder);
    await page.getByRole('button', { name: 'Delete folder' }).click();
    await expect(page.getByText('Delete this folder?')).toBeVisible();
  };
  const release = service.control.hold({
    method: 'DELETE',
    path: '/api/folders/*',
    json: { errors: [{ status: '403', title: 'Forbidden', detail: 'This folder has to stay.' }] },
  });
  await askToDelete('Book club');
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await askToDelete('autumn term');

  release();
  await expect(page.getByText('This folder has to stay.')).toBeVisible();
  await expect(page.getByText('Delete this folder?')).toBeVisible();
});
