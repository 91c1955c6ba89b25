import type { Page } from '@playwright/test';
import { post } from './boardPage';
import { mockCamera, showQrCode } from './camera';
import { currentScreen, expect, expectSignedIn, openScreen, signIn, test } from './fixtures';
import { stored } from './stored';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).click();
const goBack = (page: Page) => page.getByRole('link', { name: /back$/ }).click();
const overrides = (page: Page) => stored(page, 'values', '@corkel/main-app:capabilities');

test.skip(({ viewport }) => viewport!.width > 600, 'Phone layout only');

test('shows the developer menu only after the user has opened the board that unlocks it', async ({
  page,
}) => {
  await page.goto('/');
  await press(page, 'Help');
  await expect(page.getByRole('button', { name: 'Contact support' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Dev Menu' })).toHaveCount(0);

  await page.goto('/?open=https://corkel.test/tom/under_the_hood');
  await expect(post(page, 'Developer menu')).toBeVisible();
  await page.goto('/');
  await press(page, 'Help');
  await press(page, 'Dev Menu');
  await press(page, 'Close');
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();
});

test('uses a language chosen in the developer menu until the next launch', async ({ page }) => {
  await page.goto('/');
  await openScreen(page, 'DevMenuNavigator');
  await press(page, 'Locale Config');
  await press(page, '_English_');
  await goBack(page);
  await press(page, 'Close');
  await press(page, '_Help_');
  await expect(page.getByRole('button', { name: '_Cancel_' })).toBeVisible();

  await page.reload();
  await press(page, 'Help');
  await expect(page.getByRole('button', { name: 'Cancel', exact: true })).toBeVisible();
});

test('overrides a feature flag on this device, and resets it', async ({ page }) => {
  await page.goto('/');
  await openScreen(page, 'DevMenuNavigator', { screen: 'CustomizeCapabilitiesScreen' });
  const webLogin = page.getByRole('button', { name: /^webLogin/ });
  await expect(webLogin).toContainText("Status: ON because it's turned on for everyone");
  await webLogin.click();
  await expect(webLogin).toHaveText('webLoginStatus: OFF');
  await expect
    .poll(() => overrides(page))
    .toEqual({ state: { capabilities: { webLogin: false } }, version: 2 });

  await page.reload();
  await press(page, 'Log in');
  await expect.poll(() => currentScreen(page)).toBe('LoginEmailScreen');

  await openScreen(page, 'DevMenuNavigator', { screen: 'CustomizeCapabilitiesScreen' });
  await press(page, 'Clear');
  await press(page, 'Cancel');
  await expect(webLogin).toContainText('OFF');
  await press(page, 'Clear');
  await press(page, 'Reset');
  await expect(webLogin).toContainText("Status: ON because it's turned on for everyone");
  await expect.poll(async () => (await overrides(page)).state).toEqual({ capabilities: {} });
});

test('switches to another server only after the user agrees to log out', async ({ page, log }) => {
  await signIn(page);
  await expectSignedIn(page);
  await openScreen(page, 'DevMenuNavigator');
  await press(page, 'Connection Config');
  await expect(page.getByText('Server connection stable')).toBeVisible();
  expect(log.last('/api/ping')?.headers.authorization).toMatch(/^Bearer /);

  await press(page, 'Dev');
  await expect(page.getByText('Root host name: corkel-dev.test')).toBeVisible();
  await expect.poll(() => log.last('/api/ping')?.host).toBe('corkel-dev.test');
  await expect(page.getByText('Server connection stable')).toBeVisible();
  expect(log.last('/api/ping')?.headers).not.toHaveProperty('authorization');

  await goBack(page);
  await expect(page.getByRole('alertdialog')).toContainText('Server Changed');
  await press(page, 'Cancel');
  await expect(page.getByText('Root host name: corkel-dev.test')).toBeVisible();

  await goBack(page);
  await press(page, 'Revert');
  await press(page, 'Connection Config');
  await expect(page.getByText('Root host name: corkel.test')).toBeVisible();

  await press(page, 'Dev');
  await goBack(page);
  await press(page, 'Log Out');
  await press(page, 'Close');
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();
  log.clear();
  await page.reload();
  await expect.poll(() => log.last('/session')?.host).toBe('corkel-dev.test');
});

test('reads a custom server from a QR code', async ({ page, log }) => {
  await mockCamera(page);
  await page.goto('/');
  await openScreen(page, 'DevMenuNavigator');
  await press(page, 'Connection Config');
  await press(page, 'Custom');
  await press(page, 'Confirm Custom Server');
  await expect(page.getByRole('alertdialog')).toContainText('Server Already Defined');
  await press(page, 'OK');

  await press(page, 'Scan QR Code');
  await showQrCode(page, 'plain_text');
  await expect(page.getByText('QR code scanned does not contain a URL.').first()).toBeVisible();
  await showQrCode(page, 'custom_server');
  await expect(page.getByLabel('Root Host Name')).toHaveValue('branch.test');
  await expect(page.getByText('No headers specified')).toBeVisible();
  await press(page, 'Copy from Staging Server');
  await press(page, 'Remove cf-access-client-id');

  await press(page, 'Confirm Custom Server');
  await expect(page.getByText('Root host name: branch.test')).toBeVisible();
  await expect.poll(() => log.last('/api/ping')?.host).toBe('branch.test');
  expect(log.last('/api/ping')?.headers).toHaveProperty('cf-access-client-secret');
  expect(log.last('/api/ping')?.headers).not.toHaveProperty('cf-access-client-id');
});

test('shows the query cache without the token, and clears it', async ({ page, log }) => {
  await signIn(page);
  await expectSignedIn(page);
  const token = log.last('/session')!.headers.authorization!.split(' ')[1]!;
  await openScreen(page, 'DevMenuNavigator', { screen: 'QueryClientCacheDebugScreen' });
  await press(page, 'fetchUserDetails {"authToken":"•••"}');
  await expect(page.getByText('"username": "ada"')).toBeVisible();
  expect(await page.content()).not.toContain(token);

  await goBack(page);
  expect(await page.content()).not.toContain(token);
  await press(page, 'Clear');
  await press(page, 'Clear cache');
  await expect(page.getByText('Cache is empty')).toBeVisible();
});
