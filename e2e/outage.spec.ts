import type { Page } from '@playwright/test';
import { openVolcanoes, volcanoesUrl } from './boardPage';
import { signInAndWait, currentScreen, expect, goBack, openScreen, test } from './fixtures';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Brings the app to the foreground, which makes it check whether the service is available. */
const bringAppToFront = (page: Page) =>
  page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));

test('shows an outage once, retries less and less often, and recovers automatically', async ({
  page,
  service: { control },
  log,
}) => {
  const notice = page.getByRole('heading', { name: 'Servers Offline' });
  const banner = page.getByText('Re-connecting to server ...');
  control.pingStatus = 503;
  await page.clock.install();
  await page.goto('/');
  await expect(notice).toBeVisible();
  control.pingStatus = 200;
  await bringAppToFront(page);
  await expect(notice).toBeHidden();
  await expect(banner).toBeHidden();

  // Stop the clock so that the delays below are exact.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 60_000));
  log.clear();
  control.pingStatus = 503;
  await bringAppToFront(page);
  await expect(page.getByText('(Error code 503)')).toBeVisible();
  await expect(banner).toBeVisible();
  for (const [index, seconds] of [5, 10, 20, 40, 40].entries()) {
    control.pingStatus = 504 + index;
    await page.clock.fastForward(seconds * 1000 - 1);
    expect(log.all('/api/ping')).toHaveLength(index + 1);
    await page.clock.fastForward(1);
    await expect(page.getByText(`(Error code ${control.pingStatus})`)).toBeVisible();
  }

  await button(page, 'CONTINUE ANYWAY').click();
  await expect(notice).toBeHidden();
  control.pingStatus = 503;
  await page.clock.fastForward(40_000);
  await expect.poll(() => log.last('/api/ping')?.status).toBe(503);
  await expect(banner).toBeVisible();
  await expect(notice).toBeHidden();

  // The app may still be waiting for the last reply, and sends no new request until then.
  control.pingStatus = 200;
  await expect(async () => {
    await page.clock.fastForward(40_000);
    await expect(banner).toBeHidden({ timeout: 1000 });
  }).toPass();
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();
});

test('shows only one alert when the app is started from a link during an outage', async ({
  page,
  service,
  log,
}) => {
  service.control.addFault({ path: '*', drop: 'request' });
  await page.goto(`/?open=${volcanoesUrl}`);
  await page.getByRole('alertdialog').getByRole('button', { name: 'Ok' }).click();
  await expect.poll(() => log.last('/session')).toBeTruthy();
  await page.waitForTimeout(1000);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('shows that the device is offline until the connection returns', async ({ page, context }) => {
  await page.goto('/');
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();
  await context.setOffline(true);
  await expect(page.getByText('You are offline.')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText('You are offline.')).toBeHidden();
});

test('shows no alert when the user returns from the settings to a board without a connection', async ({
  page,
  service: { control },
  log,
}) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  const uri = 'https://corkel.test/my/settings/basic';
  await openScreen(page, 'SettingsOptionsScreen', { uri, title: 'Basic info' });
  await expect(page.getByTitle('Basic info')).toBeVisible();

  control.addFault({ path: '/session', drop: 'request' });
  log.clear();
  await goBack(page);
  await expect.poll(() => log.all('/session').length).toBeGreaterThan(1);
  await page.waitForTimeout(500);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('closes an outage notice that another screen covered while the service recovered', async ({
  page,
  service: { control },
  log,
}) => {
  const notice = page.getByRole('heading', { name: 'Servers Offline' });
  control.pingStatus = 503;
  await page.goto('/');
  await expect(notice).toBeVisible();
  await openScreen(page, 'DevMenuNavigator');
  await expect(notice).toBeHidden();
  control.pingStatus = 200;
  log.clear();
  await bringAppToFront(page);
  await expect.poll(() => log.last('/api/ping')?.status).toBe(200);
  await goBack(page);
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();
});

test('offers to retry when the code of a screen fails to load', async ({ page }) => {
  await page.goto('/?capabilities=webLogin:off');
  const code = '**/LoginEmailScreen-*.js';
  await page.route(code, (route) => route.abort());
  await page.getByTestId('login-button').click();
  await expect(page.getByText('Please check your internet connection and try again')).toBeVisible();
  await page.unroute(code);
  await button(page, 'Try again').click();
  await expect(page.getByText('Welcome back to where you belong')).toBeVisible();
});

test('asks users of an unsupported version to update, and lets them skip the update', async ({
  page,
  service: { control },
}, { project }) => {
  control.versionStatus = 'deprecated';
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Outdated app' })).toBeVisible();

  // In browsers, the app can't open the store, so it only logs the URL.
  const storePage = page.waitForEvent('console', (line) =>
    line.text().includes('market://details?id=com.kestrovane.Corkel'),
  );
  await button(page, project.name === 'phone' ? 'UPDATE' : 'UPDATE NOW').click();
  await storePage;
  const alert = page.getByRole('alertdialog');
  // Browsers close their own dialogs after a few presses of Escape, even if the page prevents it.
  for (const key of Array(4).fill('Escape')) await page.keyboard.press(key, { delay: 50 });
  await alert.getByRole('button', { name: 'Ok' }).click();

  await button(page, 'SKIP').click();
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();
});

test('shows no notice for an outdated version that is still supported', async ({
  page,
  service,
  log,
}) => {
  service.control.versionStatus = 'outdated';
  await page.goto('/');
  await expect.poll(() => log.last('/mobile-app/version-status')?.status).toBe(200);
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();
  expect(await currentScreen(page)).toBe('WelcomeScreen');
});
