import type { Page } from '@playwright/test';
import { readFile } from 'node:fs/promises';
import { signInAndWait, currentScreen, expect, goBack, openScreen, test } from './fixtures';

const host = 'https://corkel.test';
const list = `${host}/ada/volcanoes.csv`;
const publicKey = `b${(101 * 104729).toString(36)}`;
const documentPage = `${host}/_/exports/document_status?public_key=${publicKey}`;

const button = (page: Page, name: string) =>
  page.getByRole('alertdialog').getByRole('button', { name, exact: true });

/** Starts an export, as the share panel of a board does. */
async function exportBoard(page: Page, params: object, name = 'volcanoes') {
  await openScreen(page, 'ShareScreen', { corkel: { id: 101, name }, ...params });
}

test.beforeEach(({ page }) => signInAndWait(page));

test('saves and shares a board as a PDF that is named after the board', async ({ page }) => {
  const download = page.waitForEvent('download');
  await exportBoard(page, { uri: documentPage });
  const progress = page
    .frameLocator('iframe')
    .getByText(/^Your (PDF is being made|file is ready)$/);
  await expect(progress).toBeVisible();
  await expect(page.getByRole('alertdialog')).toContainText('File Saved');
  expect((await download).suggestedFilename()).toBe('corkel-volcanoes.pdf');
  expect(String(await readFile(await (await download).path()))).toMatch(/^%PDF/);

  await button(page, 'Share').click();
  await expect(page.getByRole('alertdialog')).toContainText('corkel-volcanoes.pdf');
  await button(page, 'Done').click();
  await expect.poll(() => currentScreen(page)).not.toBe('ShareScreen');
});

test('returns to the board if the user only wants to save the file', async ({ page }) => {
  await exportBoard(page, { uri: list });
  await expect(page.getByRole('alertdialog')).toContainText('File Saved');
  await goBack(page);
  await expect.poll(() => currentScreen(page)).not.toBe('ShareScreen');
});

test('prints a board', async ({ page, log }) => {
  await exportBoard(page, { uri: documentPage, type: 'print' });
  await button(page, 'Print').click();
  await expect.poll(() => currentScreen(page)).not.toBe('ShareScreen');
  // The browser opens the PDF as a page, either in a frame or in a tab.
  const pages = () =>
    log
      .everything()
      .filter(
        ({ path, headers }) => path.endsWith('.pdf') && headers['sec-fetch-mode'] === 'navigate',
      );
  await expect.poll(pages).toHaveLength(1);
});

test('exports a board as CSV without loading a page, and replaces slashes in the file name', async ({
  page,
  log,
}) => {
  const download = page.waitForEvent('download');
  await exportBoard(page, { uri: list }, 'a/b');
  expect((await download).suggestedFilename()).toBe('corkel-a_b.csv');
  const saved = String(await readFile(await (await download).path()));
  expect(saved).toContain('"Shield volcanoes"');
  expect(log.last('/ada/volcanoes.csv')?.headers).toHaveProperty('x-application-agent');
  await expect(page.locator('iframe')).toHaveCount(0);

  await button(page, 'Open downloads folder').click();
  await expect.poll(() => currentScreen(page)).not.toBe('ShareScreen');
});

test('downloads a file from a foreign host without sending the token', async ({ page, log }) => {
  await exportBoard(page, { uri: 'https://foreign.test/list.csv' });
  await expect(page.getByRole('alertdialog')).toContainText('File Saved');
  expect(log.all('/list.csv').length).toBeGreaterThan(0);
  for (const { headers } of log.all('/list.csv')) {
    expect(headers).not.toHaveProperty('authorization');
  }
});

for (const [kind, uri, path] of [
  ['CSV file', list, '*.csv'],
  ['PDF', documentPage, '/_/exports/files/*'],
] as const) {
  test(`never saves an error page as a ${kind}, and lets the user try again`, async ({
    page,
    service,
  }) => {
    service.control.addFault({ path, status: 404, times: 2 });
    let downloads = 0;
    page.on('download', () => (downloads += 1));
    await exportBoard(page, { uri });
    await expect(page.getByRole('alertdialog')).toContainText('File could not be downloaded.');
    await button(page, 'Ok').click();
    expect(downloads).toBe(0);
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(page.getByRole('alertdialog')).toContainText('File Saved');
  });
}

test('shows no alert when an export finishes after the user has left the screen', async ({
  page,
  service,
}) => {
  const release = service.control.hold({ path: '*.csv' });
  await exportBoard(page, { uri: list });
  await expect(page.getByRole('progressbar', { name: 'loading.spinner' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect.poll(() => currentScreen(page)).not.toBe('ShareScreen');
  const download = page.waitForEvent('download');
  release();
  await download;
  await page.waitForTimeout(300);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});
