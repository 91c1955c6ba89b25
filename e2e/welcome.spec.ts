import { enlargeText } from './accessibility';
import { expect, signIn, test } from './fixtures';

test('lets a guest choose how to join a board, or cancel', async ({ page }) => {
  await page.goto('/');
  const greeting = page.getByText('Howdy, stranger!');
  const join = page.getByRole('button', { name: 'Join a corkel as a guest' });
  const scan = page.getByRole('button', { name: 'Scan QR code' });

  await join.click();
  await scan.waitFor();
  await page.getByTestId('action-panel-backdrop').click({ position: { x: 5, y: 40 } });
  await expect(scan).toHaveCount(0);
  await expect(greeting).toBeVisible();

  await join.click();
  await scan.click();
  await expect(greeting).toBeHidden();
});

for (const [width, height] of [
  [320, 568],
  [640, 360],
] as const) {
  test(`keeps all options for joining reachable on a phone of ${width} by ${height} points with large text`, async ({
    page,
  }) => {
    await enlargeText(page, 2);
    await page.setViewportSize({ width, height });
    await page.goto('/');
    await page.getByRole('button', { name: 'Join a corkel as a guest' }).click();
    const paste = page.getByRole('button', { name: 'Paste URL' });
    await expect(paste).toBeInViewport({ ratio: 0.9 });
    await paste.click();
    await expect(page.getByRole('textbox')).toBeInViewport();
  });
}

test('clears the cache from the help menu, then closes the menu to show the confirmation', async ({
  page,
}) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Help' }).click();
  await page.getByRole('button', { name: 'Clear cache' }).click();
  await expect(page.getByText('Cache cleared.')).toBeVisible();
  await page.getByRole('button', { name: 'Dismiss', exact: true }).click();
  await expect(page.getByText('Cache cleared.')).toBeHidden();
});

test('shows no error when the user closes the sign-in page, and reports a failed sign-in without any secrets', async ({
  page,
  service,
  log,
}) => {
  await page.goto('/');
  const dialog = page.getByText('Oops!');
  const dismissed = page.waitForEvent('console', (line) => line.text().includes('dismissed'));
  const popup = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Log in' }).click();
  await (await popup).close();
  await dismissed;
  await expect(dialog).toHaveCount(0);

  service.control.addFault({ path: '/auth/app_pkce_token', status: 400, json: {} });
  await signIn(page);
  await expect(dialog).toBeVisible();

  const exchange = log.last('/auth/app_pkce_token')!.body as Record<string, string>;
  const reports = () => service.control.log.filter(({ host }) => host.startsWith('crashes.'));
  await expect.poll(() => JSON.stringify(reports())).toContain('errored');
  const reported = JSON.stringify(reports());
  expect(reported).not.toContain(exchange.code);
  expect(reported).not.toContain(exchange.code_verifier);
});
