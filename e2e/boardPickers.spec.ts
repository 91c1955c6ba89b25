import type { Page } from '@playwright/test';
import { backgroundOf, findWallpaper } from '../service/data/wallpapers';
import { heard, openVolcanoes, volcanoes } from './boardPage';
import { beSignedIn, expect, follow, goBack, test } from './corkel';
import { writeAs } from './writeAs';

const families = 'https://corkel.test/ada/where_our_families_come_from';
/** One orange point. */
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

/** What the board's page was told last of how the board would look. */
const previewed = async (page: Page) =>
  (await heard(page)).findLast(({ name }) => name === 'settings/updatePreviewAttributes')
    ?.data as any;

test('a picture of one’s own becomes the wallpaper, blurred, as soon as it is saved', async ({
  page,
  log,
}) => {
  await beSignedIn(page);
  await follow(page, volcanoes);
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

test('a picture that comes after its picker was left is no wallpaper any more', async ({
  page,
  service,
  log,
}) => {
  await beSignedIn(page);
  await follow(page, volcanoes);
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

test('a wallpaper of which the service tells little leaves a board that can be read', async ({
  page,
  service,
  log,
}) => {
  const { effects, dominant_color, ...attributes } = backgroundOf(findWallpaper('Lagoon'));
  service.control.addFault({
    path: '/api/*/backgrounds/gradients',
    json: { data: [{ attributes }] },
  });
  await beSignedIn(page);
  await follow(page, volcanoes);
  await openPicker(page, 'Wallpaper');
  await button(page, attributes.url).click();
  await button(page, 'Save').click();
  await expect.poll(() => log.last('/walls/101')?.status).toBe(200);

  await page.reload();
  await openVolcanoes(page);
  await writeAs(page, 'ada', 'PUT', '/walls/101', { title: 'Vesuvius' });
  await expect(page.getByText('Vesuvius').first()).toBeVisible();
});

test('the address of a picture can be corrected', async ({ page }) => {
  await beSignedIn(page);
  await follow(page, volcanoes);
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

test('an icon is searched, tried out and saved', async ({ page, log }) => {
  await beSignedIn(page);
  await follow(page, volcanoes);
  await openPicker(page, 'Icon');
  await page.getByRole('searchbox').fill('PAND');
  await button(page, 'panda').click();
  await expect.poll(async () => (await previewed(page)).portrait).toMatch(/1f43c/);

  // What was chosen outlives the window, and so does what was searched for.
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

test('a map takes another style', async ({ page, log }) => {
  await beSignedIn(page);
  await follow(page, families);
  await openPicker(page, 'Map');
  const second = page.getByRole('dialog').last().getByRole('button', { name: 'Outdoors' });
  await second.click();
  await button(page, 'Save').click();
  await expect.poll(() => log.last('/walls/103')?.body).toMatchObject({ theme_id: 2 });
});

test('posts take another order, and new ones come last in it', async ({ page, log }) => {
  await beSignedIn(page);
  await follow(page, volcanoes);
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
