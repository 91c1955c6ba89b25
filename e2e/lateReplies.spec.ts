import type { Page } from '@playwright/test';
import type { Control, Fault } from '../service/control';
import { seedPassword } from '../service/data/users';
import { currentScreen, expect, expectSignedIn, waitForFrames, goBack, test } from './fixtures';

// A reply belongs to the user and the screen that sent the request. The app must ignore replies that arrive after the
// user or the screen has changed.

test.skip(({ viewport }) => viewport!.width > 600, 'Phone layout only');

type Service = { control: Control };

const email = (page: Page) => page.getByTestId('email-username-input').last();
const password = (page: Page) => page.getByTestId('password-input').last();
const submit = (page: Page) => page.getByTestId('submit-button').last();
const spinner = (page: Page) => page.getByLabel('loading.spinner');

const openLogin = (page: Page) => page.getByTestId('login-button').click();

async function findAccount(page: Page, name: string) {
  await email(page).fill(name);
  await submit(page).click();
}

async function logIn(page: Page, name: string) {
  await findAccount(page, name);
  await password(page).fill(seedPassword);
  await submit(page).click();
}

async function chooseGoogleAccount(page: Page) {
  const popup = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Log in with Google' }).click();
  await (await popup).getByRole('button', { name: 'Ada Lindqvist' }).click();
}

async function findOrganisation(page: Page) {
  await page.getByRole('link', { name: 'Satchelon and Portavel' }).click();
  await page.getByRole('textbox', { name: 'Domain' }).fill('acme');
  await submit(page).click();
}

/** Closes the spinner with a tap. The spinner ignores taps during its first second. */
async function dismissSpinner(page: Page) {
  await expect(spinner(page)).toBeVisible();
  await expect(async () => {
    if (await spinner(page).isVisible()) await spinner(page).click({ timeout: 5000 });
    await expect(spinner(page)).toBeHidden({ timeout: 1000 });
  }).toPass();
}

/**
 * Holds back the reply to the next matching request. Returns a function that releases the reply and waits until the app
 * has received it.
 */
function hold(page: Page, { control }: Service, fault: Fault & { method: string; path: string }) {
  const release = control.hold({ ...fault, times: 1 });
  const request = page.waitForRequest(
    (sent) => sent.method() === fault.method && new URL(sent.url()).pathname.endsWith(fault.path),
  );
  return async () => {
    release();
    const reply = await (await request).response();
    await reply?.finished();
    await waitForFrames(page);
  };
}

const cases: [string, string, string, (page: Page) => Promise<void>][] = [
  ['an account', 'GET', '/api/auth/app_login', (page) => findAccount(page, 'ada')],
  ['an organisation', 'GET', '/api/tenants', findOrganisation],
  ['a password', 'POST', '/api/auth/app_login', (page) => logIn(page, 'ada')],
  ['a Google account', 'POST', '/oauth/token', chooseGoogleAccount],
  ['the user', 'GET', '/session', (page) => logIn(page, 'ada')],
];

test.beforeEach(async ({ page, log }) => {
  await page.goto('/?capabilities=webLogin:off');
  await expect.poll(() => log.last('/session')?.status).toBe(401);
  await openLogin(page);
});

for (const [subject, method, path, sendRequest] of cases) {
  test(`ignores a late reply about ${subject} when another user signs in`, async ({
    page,
    service,
    log,
  }) => {
    const releaseReply = hold(page, service, { method, path });
    log.clear();
    await sendRequest(page);
    await expect.poll(() => log.last(path)?.method).toBe(method);
    await expect(spinner(page)).toBeVisible();
    while ((await currentScreen(page)) !== 'WelcomeScreen') await goBack(page);

    await openLogin(page);
    await expect(spinner(page)).toBeHidden();
    await logIn(page, 'ann@example.org');
    await expectSignedIn(page, 'Ann Okafor');
    const tokenOfAnn = log.last('/session')?.headers.authorization;
    log.clear();
    await releaseReply();
    await expect(page.getByLabel(/ Ann Okafor$/)).toBeVisible();
    for (const { headers } of log.all('/session')) expect(headers.authorization).toBe(tokenOfAnn);

    await page.getByRole('button', { name: 'Log out' }).click();
    await openLogin(page);
    await findAccount(page, 'ada');
    await expect(password(page)).toBeVisible();
    expect(log.last('/api/auth/app_login')?.host).toBe('corkel.test');
  });
}

test('does not show the error of a cancelled sign-in during the next one', async ({
  page,
  service,
}) => {
  const path = '/auth/google_oauth2/exchange';
  const refusal = { status: 401, json: { error: 'Refused' } };
  const releaseReply = hold(page, service, { method: 'POST', path, ...refusal });
  await chooseGoogleAccount(page);
  await dismissSpinner(page);
  await findAccount(page, 'ada');
  await expect(password(page)).toBeVisible();
  await releaseReply();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('creates only one account and sends only one password email after several presses', async ({
  page,
  service: { control },
  log,
}) => {
  await page.getByRole('link', { name: 'Sign up' }).click();
  await expect(page.getByRole('heading', { name: 'Sign up' })).toBeVisible();
  await findAccount(page, 'new.teacher@example.org');
  await password(page).fill('12345678');
  const releaseSignup = control.hold({ path: '/api/auth/app_signup' });
  for (let press = 0; press < 3; press += 1) await password(page).press('Enter');
  await dismissSpinner(page);
  await submit(page).click();
  await expect(spinner(page)).toBeVisible();
  releaseSignup();
  await expectSignedIn(page, 'new.teacher');
  expect(log.all('/api/auth/app_signup')).toHaveLength(1);

  await page.getByRole('button', { name: 'Log out' }).click();
  await openLogin(page);
  await findAccount(page, 'ada@corkel.test');
  await page.getByRole('link', { name: 'Forgot Password' }).click();
  const releaseMail = control.hold({ path: '/api/auth/app_reset_password' });
  const address = page.getByPlaceholder('Enter email');
  for (let press = 0; press < 3; press += 1) await address.press('Enter');
  await expect.poll(() => log.all('/api/auth/app_reset_password')).toHaveLength(1);
  await expect(spinner(page)).toBeHidden();
  releaseMail();
  await expect(page.getByRole('alertdialog')).toContainText('Check your inbox');
  expect(log.all('/api/auth/app_reset_password')).toHaveLength(1);
});

test('sends the password email to the corrected address if the user corrects it before the first reply arrives', async ({
  page,
  service,
  log,
}) => {
  const path = '/api/auth/app_reset_password';
  await findAccount(page, 'ada@corkel.test');
  await page.getByRole('link', { name: 'Forgot Password' }).click();
  const address = page.getByPlaceholder('Enter email');
  const releaseRefusal = hold(page, service, { method: 'POST', path, json: { error: 'Unknown' } });
  await address.fill('adda@corkel.test');
  await address.press('Enter');
  await expect.poll(() => log.all(path)).toHaveLength(1);
  const releaseMail = hold(page, service, { method: 'POST', path });
  await address.fill('ada@corkel.test');
  await address.press('Enter');
  await expect.poll(() => log.last(path)?.body).toMatchObject({ email: 'ada@corkel.test' });
  await releaseRefusal();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await releaseMail();
  await expect(page.getByRole('alertdialog')).toContainText('Check your inbox');
});
