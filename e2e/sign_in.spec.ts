import { expect, signIn, test } from './corkel';

test('a person signs in, stays signed in over a restart, and signs out', async ({ page, log }) => {
  await page.goto('/');
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();
  await expect.poll(() => log.all('/api/ping').length).toBe(1);
  expect(log.last('/session')?.headers).not.toHaveProperty('authorization');

  await signIn(page);
  await expect(page.getByText('Hello, Ada Lindqvist!')).toBeVisible();
  expect(log.last('/session')?.headers.authorization).toMatch(/^Bearer /);
  expect(log.last('/session')?.headers['x-application-agent']).toBe('Android 3.12');

  await page.reload();
  await expect(page.getByText('Hello, Ada Lindqvist!')).toBeVisible();

  log.clear();
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();
  await expect.poll(() => log.last('/session')?.status).toBe(401);
  expect(log.last('/session')?.headers).not.toHaveProperty('authorization');
});
