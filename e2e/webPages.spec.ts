import { currentRoute, expect, openScreen, signIn, test } from './corkel';

const settings = 'https://corkel.test/dashboard/settings';
const picture = { name: 'ada.png', mimeType: 'image/png', buffer: Buffer.from('a picture') };

test('the settings open page by page, and take a new picture', async ({ page, log, viewport }) => {
  await signIn(page);
  await expect.poll(() => currentRoute(page)).toMatchObject({ name: 'DashboardContainer' });
  await openScreen(page, 'BlankScreen', { uri: settings, title: 'Settings' });
  const shown = () => page.locator('iframe').last().contentFrame();
  await shown().getByRole('link', { name: 'Basic info' }).click();
  await expect(page.getByRole('heading', { name: 'Basic info' })).toBeVisible();
  // A phone goes on to a screen of its own, a tablet has room for both.
  const uri = viewport!.width > 600 ? settings : `${settings}/basic`;
  expect(await currentRoute(page)).toMatchObject({ name: 'BlankScreen', params: { uri } });

  const chooser = page.waitForEvent('filechooser');
  await shown().getByRole('button', { name: 'Choose a picture' }).click();
  await (await chooser).setFiles(picture);
  await expect
    .poll(() => log.last('/api/7/dashboard_settings/user'))
    .toMatchObject({ method: 'PATCH', status: 200 });
  await expect(shown().getByAltText('Your picture')).toHaveAttribute('src', /uploads.*ada\.png$/);
});
