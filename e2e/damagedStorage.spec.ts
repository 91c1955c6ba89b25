import type { Page } from '@playwright/test';
import { expect, signIn, test } from './fixtures';
import { stateFile, store, stored } from './stored';

// Faults that can occur between two launches of the app while a user is signed in.

const tokenName = 'corkel.access-token';
const oldFile = 'persistStore/reduxPersist-app';
const home = (page: Page) => page.getByTestId('tab-bar-corkels');
const storedUser = async (page: Page) => (await stored(page, 'files', stateFile)).app?.user;

test.skip(({ viewport }) => viewport!.width > 600, 'Phone layout only');

test.beforeEach(async ({ page }) => {
  await signIn(page);
  await expect(home(page)).toBeVisible();
  await expect.poll(() => storedUser(page)).toMatchObject({ username: 'ada' });
});

for (const [title, fault, advice] of [
  ['a lost connection', { drop: 'request' }, 'check your internet connection'],
  [
    'an unreadable reply',
    { path: '/session', status: 502, text: '<h1>Bad gateway</h1>' },
    'Please try again later!',
  ],
] as const) {
  test(`shows one alert for ${title} at launch, and keeps the user signed in`, async ({
    page,
    service,
    log,
  }) => {
    service.control.addFault(fault);
    await page.clock.install();
    await page.reload();
    const alert = page.getByRole('alertdialog');
    await expect(alert).toContainText(advice);
    await alert.getByRole('button', { name: 'Ok' }).click();
    await expect(home(page)).toBeVisible();

    await page.clock.runFor('01:00');
    await expect(alert).toBeHidden();

    service.control.clearFaults();
    await page.reload();
    await expect(home(page)).toBeVisible();
    await expect.poll(() => log.last('/session')?.status).toBe(200);
  });
}

test('starts normally and keeps the user signed in when the state file is damaged', async ({
  page,
}) => {
  await store(page, 'files', stateFile, '{"app":{"user":{"id":7,"na');
  await page.reload();
  await expect(home(page)).toBeVisible();
  await expect.poll(() => storedUser(page)).toMatchObject({ username: 'ada' });
});

test('drops only the stored values that have a wrong type', async ({ page }) => {
  const { app } = await stored(page, 'files', stateFile);
  // Leave the app first, because it could still write to the storage.
  await page.goto('/no-page');
  const state = { app: { ...app, user: { ...app.user, lang: 5 }, corkels: null }, share: 1 };
  await store(page, 'files', stateFile, JSON.stringify(state));
  for (const [name, value] of [
    ['@corkel/main-app:capabilities', { state: { capabilities: null }, version: 2 }],
    ['@corkel-rn/app-support/server', { state: { server: null, tenant: 'acme' }, version: 1 }],
  ] as const) {
    await store(page, 'values', name, JSON.stringify(value));
  }
  await page.goto('/');
  await expect(home(page)).toBeVisible();
});

test('keeps users signed in after an update from an older version', async ({ page }) => {
  const token = await stored(page, 'secrets', tokenName);
  const { app } = await stored(page, 'files', stateFile);
  // Leave the app first, because it could still write to the storage.
  await page.goto('/no-page');
  await store(page, 'files', oldFile, JSON.stringify({ user: app.user, token }));
  await store(page, 'files', stateFile);
  await store(page, 'secrets', tokenName);

  await page.goto('/');
  await expect(home(page)).toBeVisible();
  expect(await stored(page, 'secrets', tokenName)).toBe(token);
  await expect.poll(() => stored(page, 'files', oldFile)).toBeUndefined();
});

for (const [state, token] of [
  ['missing', undefined],
  ['damaged', 'two\nlines'],
] as const) {
  test(`makes the user sign in again when the token in the key store is ${state}`, async ({
    page,
  }) => {
    await store(page, 'secrets', tokenName, token);
    await page.reload();
    await expect(page.getByText('Howdy, stranger!')).toBeVisible();
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
    await signIn(page);
    await expect(home(page)).toBeVisible();
  });
}
