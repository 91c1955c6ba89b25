import { currentScreen, expect, expectSignedIn, signIn, test } from './fixtures';
import { stateFile, store, stored } from './stored';

test('signs in, stays signed in after a restart, and signs out', async ({ page, log }) => {
  await page.goto('/');
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();
  await expect.poll(() => log.all('/api/ping').length).toBe(1);
  await expect.poll(() => log.last('/mobile-app/version-status')?.status).toBe(200);
  expect(log.last('/session')?.headers).not.toHaveProperty('authorization');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  await signIn(page);
  await expectSignedIn(page);
  expect(log.all('/auth/login')[0]?.query.code_challenge_method).toBe('S256');
  expect(log.last('/session')?.headers.authorization).toMatch(/^Bearer /);
  expect(log.last('/session')?.headers['x-application-agent']).toBe('Android 3.12');

  await page.reload();
  await expectSignedIn(page);
  const { app } = await stored(page, 'files', stateFile);
  expect(app.user.username).toBe('ada');
  expect(app).not.toHaveProperty('token');

  log.clear();
  // The sign-out must also work if the user closes the app immediately afterwards.
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect.poll(() => currentScreen(page), { intervals: [10] }).toBe('WelcomeScreen');
  await page.reload();
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();
  await expect.poll(() => log.last('/session')?.status).toBe(401);
  expect(log.last('/session')?.headers).not.toHaveProperty('authorization');
  await expect
    .poll(async () => (await stored(page, 'files', stateFile)).app)
    .toMatchObject({ user: null, tenantedHostName: 'corkel.test' });
});

test('keeps the language of the sign-in screens after a user has signed in and out', async ({
  page,
}) => {
  // Leave the app first, because it could still write to the storage.
  await page.goto('/no-page');
  await store(page, 'files', stateFile, JSON.stringify({ app: { authLang: '_e' } }));
  await signIn(page);
  await expectSignedIn(page);
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByText('_Howdy, stranger!_')).toBeVisible();
});

test('shows an error when the sign-in popup does not open', async ({ page }) => {
  await page.addInitScript(() => {
    window.open = () => null;
  });
  await page.goto('/');
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByRole('dialog', { name: 'Oops!' })).toBeVisible();
});
