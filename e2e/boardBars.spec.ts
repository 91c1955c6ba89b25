import type { Page } from '@playwright/test';
import { enlargeText, expectAccessible } from './accessibility';
import { board, openVolcanoes, post, tellApp, volcanoes } from './boardPage';
import {
  beSignedIn,
  currentRoute,
  currentScreen,
  expect,
  follow,
  framesDrawn,
  goBack,
  showBars,
  test,
} from './corkel';
import { stateFile, stored } from './stored';

const picture = { name: 'crater.png', mimeType: 'image/png', buffer: Buffer.from('a picture') };
const entry = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function openMenu(page: Page) {
  await page.getByRole('menuitem', { name: 'More' }).click();
  await expect(entry(page, 'Details')).toBeVisible();
}

/** Whoever follows a link without an account. */
async function beGuest(page: Page) {
  await page.goto('/');
  await openVolcanoes(page);
}

test('a board says who made it, and what can be done', async ({ page, viewport }) => {
  await beSignedIn(page);
  await openVolcanoes(page);
  await expect(page.getByRole('link', { name: 'Ada Lindqvist' })).toBeVisible();
  await expect(page.getByRole('button', { name: '+ 4' })).toBeVisible();
  if (viewport!.width < 600) {
    const places = () =>
      page
        .getByRole('menuitem')
        .evaluateAll((items) => items.map((item) => item.getAttribute('aria-posinset')));
    await expect.poll(places).toEqual(['1', '2', '3', '4', '5']);
  }
  await expectAccessible(page);

  await openMenu(page);
  await page.emulateMedia({ colorScheme: 'dark' });
  await expectAccessible(page);
  await entry(page, 'Details').click();
  const panel = page.getByRole('heading', { name: 'About this corkel' });
  await expect(panel).toBeVisible();
  await goBack(page);
  await expect(panel).toBeHidden();
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
});

test('a board that the service keeps is not taken for deleted', async ({ page, service }) => {
  service.control.addFault({
    method: 'DELETE',
    path: '/walls/101',
    status: 403,
    json: { error: 'Only its maker deletes a board.' },
  });
  await beSignedIn(page);
  await openVolcanoes(page);
  await openMenu(page);
  await entry(page, 'Delete').click();
  const text = await page.getByText('Enter this code to proceed').innerText();
  await page.getByLabel('Delete this corkel?').fill(text.match(/\d{4}/)![0]);
  await entry(page, 'Delete').last().click();
  await expect(page.getByText('Only its maker deletes a board.')).toBeVisible();
});

test('a guest meets the ways to sign in', async ({ page, viewport }) => {
  await beGuest(page);
  await openMenu(page);
  await expect(entry(page, 'Sign up')).toBeVisible();
  for (const name of ['Bookmark', 'Remake', 'Settings', 'Delete']) {
    await expect(entry(page, name)).toBeDisabled();
  }
  if (viewport!.width < 600) {
    await entry(page, 'Log in').click();
    await expect.poll(() => currentRoute(page)).toMatchObject({ name: 'LoginEmailScreen' });
    return;
  }
  await goBack(page);
  await expect(entry(page, 'Details')).toBeHidden();
  await page.getByRole('menuitem', { name: 'Remake' }).click();
  await expect(page.getByText('You must be logged in to remake this corkel')).toBeVisible();
  await entry(page, 'Log in').click();
  await expect.poll(() => currentRoute(page)).toMatchObject({ name: 'WelcomeScreen' });
});

test('whoever is signed in to another organisation is not asked to log in for a remake', async ({
  page,
  viewport,
}) => {
  test.skip(viewport!.width < 600, 'stands in the menu alone, disabled like for guests');
  await beSignedIn(page, 'helen@acme.corkel.test');
  await openVolcanoes(page);
  await expect(page.getByRole('menuitem', { name: 'Remake' })).toBeDisabled();
});

test('a board that is still being cleared when it is left is free at the next visit', async ({
  page,
  service,
  log,
}) => {
  await beSignedIn(page);
  await openVolcanoes(page);
  const release = service.control.hold({ method: 'DELETE', path: '/wishes/*' });
  await openMenu(page);
  await entry(page, 'Clear posts').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Clear posts' }).click();
  const spinner = page.getByLabel('Loading');
  await expect(spinner).toBeVisible();

  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect.poll(() => currentRoute(page)).toMatchObject({ name: 'DashboardContainer' });
  await follow(page, 'https://corkel.test/ada/reading_log');
  await expect.poll(() => currentRoute(page)).toMatchObject({ name: 'CorkelScreen' });
  release();
  const isDeletion = ({ method, path }: { method: string; path: string }) =>
    method === 'DELETE' && path.startsWith('/wishes/');
  await expect.poll(() => log.everything().filter(isDeletion).length).toBe(6);
  await goBack(page);
  await follow(page, volcanoes);
  await expect(board(page).getByRole('article')).toHaveCount(0);
  await expect(spinner).toBeHidden();
});

async function chooseFileForPage(page: Page) {
  const chooser = page.waitForEvent('filechooser');
  await tellApp(page, 'show_content_picker', {});
  await (await chooser).setFiles(picture);
}

test('whoever leaves a board before its page has their file hears of it', async ({
  page,
  service,
}) => {
  await beSignedIn(page);
  await openVolcanoes(page);
  service.control.hold({ path: '/media/uploads/*' });
  await chooseFileForPage(page);
  await page.getByRole('button', { name: 'Dismiss' }).last().click();
  await expect(page.getByText('Uploading ...')).toBeHidden();
  await goBack(page);
  await expect(page.getByText('Error uploading file.')).toBeVisible();
  expect(await currentScreen(page)).not.toBe('CorkelScreen');
});

test('a file for the page waits until somebody has written their post', async ({
  page,
  service,
  log,
}) => {
  await beSignedIn(page);
  await openVolcanoes(page);
  const release = service.control.hold({ path: '/media/uploads/*', times: 1 });
  await chooseFileForPage(page);
  await page.getByRole('button', { name: 'Dismiss' }).last().click();
  await page.getByLabel('New post').click();
  const subject = page.getByPlaceholder('Subject');
  await subject.pressSequentially('Etna');
  release();
  const upload = () => log.everything().find(({ path }) => path.startsWith('/media/uploads/'));
  await expect.poll(() => upload()?.status).toBe(200);
  await framesDrawn(page);
  await page.keyboard.type(' erupts');
  await page.getByRole('button', { name: 'Publish' }).click();
  await expect(post(page, 'Etna erupts')).toBeVisible();
  await expect(subject).toHaveValue('');
  await expect(page.getByRole('button', { name: 'Remove' })).toBeVisible();
});

test('a file for the page is uploaded in sight, and pictures become posts', async ({
  page,
  service,
  log,
}) => {
  await beSignedIn(page);
  await expect.poll(async () => (await stored(page, 'files', stateFile)).app.user?.id).toBe(7);
  await page.goto('/?capabilities=multiImageUpload:on');
  await openVolcanoes(page);
  const release = service.control.hold({ path: '/media/uploads/*', times: 1 });
  await chooseFileForPage(page);
  await expect(page.getByText('95.65%')).toBeVisible();
  release();
  await expect(page.getByText('Uploading ...')).toBeHidden();
  await page.getByRole('button', { name: 'Publish' }).click();
  const posts = () => log.all('/api/5/wishes').map(({ body }) => body);
  await expect
    .poll(posts)
    .toEqual([expect.objectContaining({ attachment: expect.stringContaining(picture.name) })]);
  await expect(page.getByPlaceholder('Subject')).toBeHidden();

  // One of the pictures has to go in one piece.
  service.control.addFault({ method: 'PUT', path: '/sessions/*', status: 400, times: 1 });
  const pictures = page.waitForEvent('filechooser');
  await page.getByLabel('New post').hover();
  await page.mouse.down();
  const library = await pictures;
  await page.mouse.up();
  const names = ['etna', 'ash', 'smoke', 'steam', 'lava'];
  await library.setFiles(names.map((name) => ({ ...picture, name: `${name}.png` })));
  await expect.poll(posts).toHaveLength(6);
  expect(posts()).toContainEqual(
    expect.objectContaining({ wall_id: 101, attachment: expect.stringMatching(/lava\.png$/) }),
  );
  const atStorage = log.everything().filter(({ host }) => host === 'upload-storage.test');
  const sent = atStorage.filter(({ method }) => method !== 'GET');
  expect(sent.map(({ method, path }) => `${method} ${path.split('/')[1]}`).sort()).toEqual([
    'POST forms',
    ...Array(6).fill('POST sessions'),
    ...Array(6).fill('PUT sessions'),
  ]);
  expect(atStorage.filter(({ headers }) => headers.authorization)).toEqual([]);
});

for (const textScale of [1, 2]) {
  test(`the menu of a phone scrolls to its end, with texts ${textScale} times as large`, async ({
    page,
    viewport,
  }) => {
    test.skip(viewport!.width > 600, 'A tablet has room for it.');
    await enlargeText(page, textScale);
    await beSignedIn(page);
    await openVolcanoes(page);
    for (const [width, height] of [
      [320, 568],
      [640, 360],
    ] as const) {
      await page.setViewportSize({ width, height });
      await openMenu(page);
      await page.mouse.move(width / 2, height / 2);
      await expect(async () => {
        await page.mouse.wheel(0, 2000);
        await expect(entry(page, 'Help')).toBeInViewport({ ratio: 1, timeout: 500 });
      }).toPass();
      await goBack(page);
      await expect(page.getByRole('dialog')).toHaveCount(0);
    }
  });
}

test('beside a phone on its side, the system has buttons that cover nothing of a window', async ({
  page,
  viewport,
}) => {
  test.skip(viewport!.width > 600, "A tablet's buttons stay at the bottom.");
  await page.setViewportSize({ width: 844, height: 390 });
  await showBars(page);
  await beSignedIn(page);
  await openVolcanoes(page);
  await page.getByTestId('settings.button').click();
  const end = async () => {
    const { x, width } = (await page.getByRole('textbox', { name: 'Title' }).boundingBox())!;
    return x + width;
  };
  await expect.poll(end).toBeLessThanOrEqual(844 - 48);
});
