/*
 * Tests the older screens for resetting a password, signing up and logging in. Each test reaches
 * them through the reset screen, and all but the first go on from there to the list of sign-in
 * providers. Meanwhile the console output is collected in `consoleLines`, which is emptied before
 * each test. After each test, a hook searches that output and the service's request log for
 * passwords and tokens, so every test here also checks that none of them leak.
 */
import type { Page } from '@playwright/test';
import { seedPassword } from '../service/data/users';
import { expect, expectSignedIn, isPhone, test } from './fixtures';

// The older login screens can only be opened through the "Forgot Password" link below the password field.

async function openReset(page: Page) {
  await page.goto('/?capabilities=webLogin:off');
  await page.getByTestId('login-button').click();
  await page.getByLabel('Log in with email or username').fill('ada@corkel.test');
  await page.keyboard.press('Enter');
  await page.getByRole('link', { name: 'Forgot Password' }).click();
  await expect(page.getByRole('heading', { name: 'Reset password' })).toBeVisible();
}

/**
 * Reaches the providers by really requesting a new password: the email address is already filled
 * in, and "Okay" closes the confirmation. The log therefore holds a reset request before the
 * actual test begins.
 */
async function openProviders(page: Page) {
  await openReset(page);
  await submit(page);
  await press(page, 'Okay');
  await expect(page.getByRole('heading', { name: 'Log in', exact: true })).toBeVisible();
}

const press = (page: Page, name: string) => page.getByRole('button', { name }).click();
/** Presses "Submit" without a tap, which could miss the button: the page scrolls as soon as the keyboard is open. */
const submit = (page: Page) => page.getByRole('button', { name: 'Submit' }).dispatchEvent('click');
const alert = (page: Page) => page.getByRole('alertdialog');
const spinner = (page: Page) => page.getByRole('progressbar');

/**
 * Exactly 8 characters, the shortest password that is accepted. The sign-up test first tries "7
 * chars", which has 7, to check both sides of the limit.
 */
const newPassword = '8 chars.';
let consoleLines: string[];

test.beforeEach(({ page }) => {
  consoleLines = [];
  // Listens before the test opens a page, so that messages from the first load are collected too.
  page.on('console', (message) => consoleLines.push(message.text()));
});

// In all of these tests, passwords and tokens must not appear in the console, in a URL, or in a request to another
// service.
test.afterEach(({ service: { control } }) => {
  // Takes the part after the space, so "Bearer abc" gives "abc". Requests without the header give
  // an empty array, which `flatMap` drops.
  const tokens = control.log.flatMap(({ headers }) => headers.authorization?.split(' ')[1] ?? []);
  // Path and query are searched for every request, but the body only if it went to another host.
  // For the service's own hosts the last item is `false`, since a login has to send the password
  // there.
  const requests = control.log.map(({ host, path, query, body }) =>
    JSON.stringify([path, query, !host.endsWith('corkel.test') && body]),
  );
  const text = [...consoleLines, ...requests].join('\n');
  for (const secret of [seedPassword, newPassword, ...new Set(tokens)]) {
    expect(text).not.toContain(secret);
  }
});

test('requests a new password', async ({ page, log }) => {
  await openReset(page);
  const field = page.getByPlaceholder('Enter email');
  await expect(field).toHaveValue('ada@corkel.test');
  await expect(field).toBeFocused();

  // This address has no dot after the @. The app must refuse it itself, so no request may be in
  // the log afterwards.
  await field.fill('ada@corkel');
  await submit(page);
  await expect(
    page.getByRole('alertdialog', { name: 'Please enter a valid email.' }),
  ).toBeVisible();
  await press(page, 'Okay');
  expect(log.all('/api/auth/app_reset_password')).toEqual([]);

  await field.fill('ada@corkel.test');
  await submit(page);
  await expect(alert(page)).toContainText('Check your inbox');
  await expect(alert(page)).toContainText('ada@corkel.test');
  expect(log.last('/api/auth/app_reset_password')).toMatchObject({
    host: 'corkel.test',
    body: { email: 'ada@corkel.test', password: '', tenant_id: 1 },
  });

  await press(page, 'Okay');
  await expect(page.getByRole('heading', { name: 'Log in', exact: true })).toBeVisible();
  // Given an array, `toHaveText` also checks the number and order of the buttons, so an extra
  // provider would fail the test.
  await expect(page.getByRole('button', { name: / with (Google|Microsoft|Apple)/ })).toHaveText([
    'Log in with Google',
    'Log in with Microsoft',
    'Sign in with Apple',
  ]);
});

test('signs up with an email address and a password', async ({ page, log }) => {
  await openProviders(page);
  await press(page, 'New to corkel? SIGN UP');
  await expect(page.getByRole('heading', { name: 'Sign up' })).toBeVisible();
  if (isPhone(page)) await press(page, 'email and password');

  await page.getByPlaceholder('Enter email').fill('new.teacher@example.org');
  const password = page.getByPlaceholder('Enter password (8 characters or more)');
  await password.fill('7 chars');
  // The anchors keep this from matching the button "New to corkel? SIGN UP".
  await page.getByRole('button', { name: /^sign up$/i }).click();
  await expect(alert(page)).toContainText('at least 8 characters long');
  await press(page, 'Okay');
  expect(log.all('/api/auth/app_signup')).toEqual([]);

  await password.fill(newPassword);
  await password.press('Enter');
  await expectSignedIn(page, 'new.teacher');
});

test('signs in with Google, and shows why a sign-in fails', async ({ page, log }) => {
  await openProviders(page);
  const choose = async (account: string) => {
    // Starts waiting before the press, because a popup that opens earlier would be missed. It is
    // awaited only after the press, which is what opens it.
    const popup = page.waitForEvent('popup');
    await press(page, 'Log in with Google');
    await (await popup).getByRole('button', { name: account }).click();
  };

  await choose('Somebody else');
  await expect(page.getByText('We could not sign you in. Please try again.')).toBeVisible();
  await expect(spinner(page)).toBeHidden();
  await press(page, 'Okay');

  // Forgets the failed attempt, so the counts below show that one successful sign-in exchanges its
  // code and requests a token only once.
  log.clear();
  await choose('Grace Kim');
  await expectSignedIn(page, 'Grace Kim');
  expect(log.all('/auth/google_oauth2/exchange')).toHaveLength(1);
  expect(log.all('/oauth/token')).toHaveLength(1);
});

test("signs in with Apple, although Apple's page closes before the user has loaded", async ({
  page,
}) => {
  await openProviders(page);
  await press(page, 'Sign in with Apple');
  await page.frameLocator('iframe').getByRole('button', { name: 'Ada Lindqvist' }).click();
  await expectSignedIn(page);
});

test('reports a login that fails without a connection, and lets the user try again', async ({
  page,
}) => {
  await openProviders(page);
  if (isPhone(page)) await press(page, 'email and password');
  await page.getByPlaceholder('Enter email or username').fill('ada');
  // The previous screen is still mounted and has a field with the same placeholder.
  await page.getByPlaceholder('Enter password').last().fill(seedPassword);
  const logIn = () => page.getByRole('button', { name: /^log in$/i }).click();
  // Aborting the request looks like a lost connection to the app. It happens once, so the second
  // attempt reaches the service.
  await page.route('**/api/auth/app_login', (route) => route.abort(), { times: 1 });
  await logIn();
  await expect(alert(page)).toContainText('Please check your internet connection and try again');
  await press(page, 'Okay');
  await expect(spinner(page)).toBeHidden();

  await logIn();
  await expectSignedIn(page);
});
