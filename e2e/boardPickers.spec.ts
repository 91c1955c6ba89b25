import type { Page } from '@playwright/test';
import { backgroundOf, findWallpaper } from '../service/data/wallpapers';
import { getReceivedMessages, openVolcanoes, volcanoesUrl } from './boardPage';
import { signInAndWait, expect, followLink, goBack, test } from './fixtures';
import { requestAs } from './requestAs';

const families = 'https://corkel.test/ada/where_our_families_come_from';
/** A picture of one orange pixel. */
const photo = {
  name: 'crater.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAIAAACQd1PeAAAADElEQVR42mM4EWAEAAMuAUtSdi6YAAAAAElFTkSuQmCC',
    'base64',
  ),
};

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

async function openPicker(page: Page, name: string) {
  await page.getByTestId('settings.button').click();
  await button(page, name).click();
}

/** The latest preview of the board's settings that the app has sent to the board's page. */
const previewed = async (page: Page) =>
  (await getReceivedMessages(page)).findLast(
    ({ name }) => name === 'settings/updatePreviewAttributes',
  )?.data as any;

test('previews an uploaded wallpaper with blur, and saves it only when the user presses "Save"', async ({
  page,
  log,
}) => {
  await signInAndWait(page);
  await followLink(page, volcanoesUrl);
  await openPicker(page, 'Wallpaper');
  const discard = button(page, 'Discard');
  const previousUrl = (await previewed(page)).background.url;

  async function choosePhoto() {
    await page.getByRole('menuitem', { name: 'Custom' }).click();
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Upload').click();
    await (await chooser).setFiles(photo);
    await expect(discard).toBeVisible();
    await button(page, 'Wallpaper preview').click();
    await page.getByRole('switch', { name: 'Blur' }).click();
    await expect
      .poll(() => previewed(page))
      .toMatchObject({ background: { is_custom: true, effects: ['blur'] } });
    await goBack(page);
  }
  await choosePhoto();
  await discard.click();
  await expect.poll(async () => (await previewed(page)).background.url).toBe(previousUrl);
  await expect(discard).toBeHidden();

  await choosePhoto();
  expect(log.last('/walls/101')).toBeUndefined();
  await button(page, 'Save').click();
  await expect
    .poll(() => log.last('/walls/101')?.body)
    .toMatchObject({
      background: { is_custom: true, effect: 'blur', is_full_page: true },
      is_title_bar_transparent: true,
    });
});

test('ignores an uploaded wallpaper if the user has left the picker', async ({
  page,
  service,
  log,
}) => {
  await signInAndWait(page);
  await followLink(page, volcanoesUrl);
  await openPicker(page, 'Wallpaper');
  const previousUrl = (await previewed(page)).background.url;
  await page.getByRole('menuitem', { name: 'Custom' }).click();
  const release = service.control.hold({ path: '/api/*/links' });
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Upload').click();
  await (await chooser).setFiles(photo);
  await expect.poll(() => log.last('/api/7/links')).toBeDefined();

  await button(page, 'Back').click();
  release();
  await expect.poll(() => log.last('/api/7/links')?.status).toBe(200);
  await page.waitForTimeout(500);
  expect((await previewed(page)).background.url).toBe(previousUrl);
});

test('saves a wallpaper with missing attributes without breaking the board', async ({
  page,
  service,
  log,
}) => {
  const { effects, dominant_color, ...attributes } = backgroundOf(findWallpaper('Lagoon'));
  service.control.addFault({
    path: '/api/*/backgrounds/gradients',
    json: { data: [{ attributes }] },
  });
  await signInAndWait(page);
  await followLink(page, volcanoesUrl);
  await openPicker(page, 'Wallpaper');
  await button(page, attributes.url).click();
  await button(page, 'Save').click();
  await expect.poll(() => log.last('/walls/101')?.status).toBe(200);

  await page.reload();
  await openVolcanoes(page);
  await requestAs(page, 'ada', 'PUT', '/walls/101', { title: 'Vesuvius' });
  await expect(page.getByText('Vesuvius').first()).toBeVisible();
});

test('hides the error when the user corrects the address of a picture', async ({ page }) => {
  await signInAndWait(page);
  await followLink(page, volcanoesUrl);
  await openPicker(page, 'Icon');
  await page.getByRole('menuitem', { name: 'Custom' }).click();
  await button(page, 'Link').click();
  const address = page.getByRole('textbox', { name: 'Enter URL' });
  await address.fill('museum');
  await button(page, 'Submit').click();
  await expect(page.getByText('Invalid URL')).toBeVisible();
  await address.press('End');
  await address.press('.');
  await expect(page.getByText('Invalid URL')).toBeHidden();
});

test('searches for an icon, previews it and saves it', async ({ page, log }) => {
  await signInAndWait(page);
  await followLink(page, volcanoesUrl);
  await openPicker(page, 'Icon');
  await page.getByRole('searchbox').fill('PAND');
  await button(page, 'panda').click();
  await expect.poll(async () => (await previewed(page)).portrait).toMatch(/1f43c/);

  // The chosen icon and the search text are still there when the picker is reopened.
  await goBack(page);
  await button(page, 'Icon').click();
  await expect(button(page, 'panda')).toBeVisible();
  await page.getByRole('menuitem', { name: 'Flags' }).click();
  await expect(page.getByRole('heading', { name: 'Flags' })).toBeInViewport();
  await button(page, 'Save').click();
  await expect
    .poll(() => log.last('/walls/101')?.body)
    .toMatchObject({
      portrait: expect.stringMatching(/1f43c/),
    });
});

test('changes the style of a map', async ({ page, log }) => {
  await signInAndWait(page);
  await followLink(page, families);
  await openPicker(page, 'Map');
  const second = page.getByRole('dialog').last().getByRole('button', { name: 'Outdoors' });
  await second.click();
  await button(page, 'Save').click();
  await expect.poll(() => log.last('/walls/103')?.body).toMatchObject({ theme_id: 2 });
});

test('changes the sort order of the posts so that new ones are added last', async ({
  page,
  log,
}) => {
  await signInAndWait(page);
  await followLink(page, volcanoesUrl);
  await openPicker(page, 'Sort');
  await page.getByRole('radio', { name: 'New posts added last' }).click();
  await button(page, 'Save').click();
  await expect
    .poll(() => log.last('/walls/101')?.body)
    .toMatchObject({
      wish_arrangement: { sort_by: 'manual_new_posts_last' },
      new_wish_loc: 'bottom',
    });
});
