import { currentRoute, expect, leaveScreen, signIn, test } from './fixtures';

test("opens a notification's board only once, and stops notifications when the user logs out", async ({
  page,
  log,
}) => {
  await page.context().grantPermissions(['notifications']);
  await signIn(page);
  await expect.poll(() => log.last('/api/device_tokens')?.status).toBe(200);
  const [registration] = log.all('/api/device_tokens');
  expect(registration).toMatchObject({ method: 'POST', body: { is_active: true } });

  const data = {
    uri: 'https://corkel.test/ada/volcanoes',
    success_uri: 'https://corkel.test/notifications/5/opened',
  };
  const tap = () =>
    page.evaluate(
      (detail) => window.dispatchEvent(new CustomEvent('corkel:notification', { detail })),
      { messageId: 'a', data },
    );
  await tap();
  await expect
    .poll(() => currentRoute(page))
    .toMatchObject({
      name: 'CorkelScreen',
      params: { corkel: { title: 'Volcanoes' } },
    });
  await tap();
  await expect.poll(() => log.all('/notifications/5/opened').length).toBe(1);

  await leaveScreen(page);
  await page.getByTestId(/^(tab-bar-more|more-button)$/).click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByText('Howdy, stranger!')).toBeVisible();
  await expect.poll(() => log.last('/api/device_tokens')?.method).toBe('PUT');
  const all = log.all('/api/device_tokens');
  expect(all).toHaveLength(2);
  expect(all[1]).toMatchObject({
    body: { is_active: false },
    headers: { authorization: registration!.headers.authorization },
  });
});
