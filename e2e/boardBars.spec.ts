/*
 * Tests what surrounds an open board: its bar, menu and panels, and the uploads and deletions that
 * can outlive it. Phones and tablets differ in their bars, so several tests branch on the
 * viewport's width or skip one of the two. `service.control.hold` stops matching requests until
 * the function it returns is called, which lets a test act while work is unfinished.
 * `chooseFileForPage` starts an upload the way the board's page does, by asking the app for a
 * file.
 */
import type { Page } from '@playwright/test';
import { enlargeText, expectAccessible } from './accessibility';
import { board, openReadingLog, openVolcanoes, post, sendToApp, volcanoesUrl } from './boardPage';
import {
  signInAndWait,
  currentRoute,
  currentScreen,
  expect,
  followLink,
  waitForFrames,
  goBack,
  setSafeArea,
  test,
} from './fixtures';
import { stateFile, stored } from './stored';

const picture = { name: 'crater.png', mimeType: 'image/png', buffer: Buffer.from('a picture') };
const entry = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function openMenu(page: Page) {
  await page.getByRole('menuitem', { name: 'More' }).click();
  // An entry of the menu proves that it is open, so callers can use the menu right away.
  await expect(entry(page, 'Details')).toBeVisible();
}

test("shows a board's builder, its contributors and the available actions", async ({
  page,
  viewport,
}) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  await expect(page.getByRole('link', { name: 'Ada Lindqvist' })).toBeVisible();
  await expect(page.getByRole('button', { name: '+ 4' })).toBeVisible();
  if (viewport!.width < 600) {
    // Reads the positions in document order, as strings. `evaluateAll` doesn't wait for elements,
    // so the result has to be polled.
    const places = () =>
      page
        .getByRole('menuitem')
        .evaluateAll((items) => items.map((item) => item.getAttribute('aria-posinset')));
    await expect.poll(places).toEqual(['1', '2', '3', '4', '5']);
  }
  await expectAccessible(page);

  await openMenu(page);
  // The scheme changes while the menu is open, so the second check covers the menu in dark
  // colours.
  await page.emulateMedia({ colorScheme: 'dark' });
  await expectAccessible(page);
  await entry(page, 'Details').click();
  const panel = page.getByRole('heading', { name: 'About this corkel' });
  await expect(panel).toBeVisible();
  await goBack(page);
  await expect(panel).toBeHidden();
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
});

test("shows the service's reason when it refuses to delete a board", async ({ page, service }) => {
  // Limited to DELETE, so that other requests for the same path still work and the board can open.
  service.control.addFault({
    method: 'DELETE',
    path: '/walls/101',
    status: 403,
    json: { error: 'Only its maker deletes a board.' },
  });
  await signInAndWait(page);
  await openVolcanoes(page);
  await openMenu(page);
  await entry(page, 'Delete').click();
  const text = await page.getByText('Enter this code to proceed').innerText();
  await page.getByLabel('Delete this corkel?').fill(text.match(/\d{4}/)![0]);
  // The menu's entry and the button that confirms have the same name. The last one in the document
  // is the one that confirms.
  await entry(page, 'Delete').last().click();
  await expect(page.getByText('Only its maker deletes a board.')).toBeVisible();
});

test('lets guests log in or sign up from the menu, and disables the actions that require an account', async ({
  page,
  viewport,
}) => {
  // The app is loaded without signing in, which makes the user a guest.
  await page.goto('/');
  await openVolcanoes(page);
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
  // Wider screens have "Remake" in the bar too, as a `menuitem`, whereas `entry` finds only
  // buttons. The one in the bar stays enabled for guests and explains why they must log in.
  await goBack(page);
  await expect(entry(page, 'Details')).toBeHidden();
  await page.getByRole('menuitem', { name: 'Remake' }).click();
  await expect(page.getByText('You must be logged in to remake this corkel')).toBeVisible();
  await entry(page, 'Log in').click();
  await expect.poll(() => currentRoute(page)).toMatchObject({ name: 'WelcomeScreen' });
});

test('disables "Remake" for users of another organisation instead of asking them to log in', async ({
  page,
  viewport,
}) => {
  test.skip(
    viewport!.width < 600,
    'On a phone, "Remake" is only in the menu, disabled as for guests.',
  );
  await signInAndWait(page, 'helen@acme.corkel.test');
  await openVolcanoes(page);
  await expect(page.getByRole('menuitem', { name: 'Remake' })).toBeDisabled();
});

test('finishes clearing a board after the user has closed it, and shows no spinner on the next visit', async ({
  page,
  service,
  log,
}) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  // Must be in place before the clearing starts, so that no deletion gets through while the board
  // is still open.
  const release = service.control.hold({ method: 'DELETE', path: '/wishes/*' });
  await openMenu(page);
  await entry(page, 'Clear posts').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Clear posts' }).click();
  const spinner = page.getByLabel('Loading');
  await expect(spinner).toBeVisible();

  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect.poll(() => currentRoute(page)).toMatchObject({ name: 'DashboardContainer' });
  // With another board open, the deletions have to finish without the screen that started them.
  await openReadingLog(page);
  release();
  const isDeletion = ({ method, path }: { method: string; path: string }) =>
    method === 'DELETE' && path.startsWith('/wishes/');
  // Clearing sends a separate deletion for each post, and all six must be sent although their
  // board is closed.
  await expect.poll(() => log.everything().filter(isDeletion).length).toBe(6);
  await goBack(page);
  await followLink(page, volcanoesUrl);
  await expect(board(page).getByRole('article')).toHaveCount(0);
  await expect(spinner).toBeHidden();
});

async function chooseFileForPage(page: Page) {
  // Listening starts before the message is sent, or the chooser could open unnoticed. The promise
  // is awaited only afterwards, since waiting here would keep the message from ever being sent.
  const chooser = page.waitForEvent('filechooser');
  await sendToApp(page, 'show_content_picker', {});
  await (await chooser).setFiles(picture);
}

test('shows an error when the user closes the board before its page has received their file', async ({
  page,
  service,
}) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  // This hold is never released, so the upload can't finish before the user leaves the board.
  service.control.hold({ path: '/media/uploads/*' });
  await chooseFileForPage(page);
  // Dismissing only hides the progress and doesn't cancel the upload, which is why leaving the
  // board still leads to an error.
  await page.getByRole('button', { name: 'Dismiss' }).last().click();
  await expect(page.getByText('Uploading ...')).toBeHidden();
  await goBack(page);
  await expect(page.getByText('Error uploading file.')).toBeVisible();
  expect(await currentScreen(page)).not.toBe('CorkelScreen');
});

test('creates a post for an uploaded file only after the user has published the current post', async ({
  page,
  service,
  log,
}) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  const release = service.control.hold({ path: '/media/uploads/*', times: 1 });
  await chooseFileForPage(page);
  await page.getByRole('button', { name: 'Dismiss' }).last().click();
  await page.getByLabel('New post').click();
  const subject = page.getByPlaceholder('Subject');
  // Types key by key and leaves the focus in the field, which the typing further down relies on.
  await subject.pressSequentially('Etna');
  release();
  const upload = () => log.everything().find(({ path }) => path.startsWith('/media/uploads/'));
  await expect.poll(() => upload()?.status).toBe(200);
  // The answer has been sent, but the app may need some frames to act on it. Typing too early
  // would miss the moment when it could disturb the draft.
  await waitForFrames(page);
  // These keys go to whatever has the focus. The subject becomes "Etna erupts" only if the
  // finished upload has neither taken the focus nor replaced the draft.
  await page.keyboard.type(' erupts');
  await page.getByRole('button', { name: 'Publish' }).click();
  await expect(post(page, 'Etna erupts')).toBeVisible();
  // An empty subject next to a button that removes an attachment shows that a new composer has
  // opened for the file.
  await expect(subject).toHaveValue('');
  await expect(page.getByRole('button', { name: 'Remove' })).toBeVisible();
});

test("shows the progress of a file upload for the board's page, and creates a post for each picture", async ({
  page,
  service,
  log,
}) => {
  await signInAndWait(page);
  // `goto` loads the app afresh, and the sign-in survives only if the user has been stored by
  // then.
  await expect.poll(async () => (await stored(page, 'files', stateFile)).app.user?.id).toBe(7);
  await page.goto('/?capabilities=multiImageUpload:on');
  await openVolcanoes(page);
  const release = service.control.hold({ path: '/media/uploads/*', times: 1 });
  await chooseFileForPage(page);
  // The held request stops the progress just short of the end, so its exact text can be checked.
  await expect(page.getByText('95.65%')).toBeVisible();
  release();
  await expect(page.getByText('Uploading ...')).toBeHidden();
  await page.getByRole('button', { name: 'Publish' }).click();
  const posts = () => log.all('/api/5/wishes').map(({ body }) => body);
  await expect
    .poll(posts)
    .toEqual([expect.objectContaining({ attachment: expect.stringContaining(picture.name) })]);
  await expect(page.getByPlaceholder('Subject')).toBeHidden();

  // The service refuses chunks for one of the pictures, so the app has to upload that one in a single request.
  service.control.addFault({ method: 'PUT', path: '/sessions/*', status: 400, times: 1 });
  const pictures = page.waitForEvent('filechooser');
  // Pressing and holding opens the picture library. The mouse is released only after the chooser
  // has appeared, since an earlier release could count as an ordinary click.
  await page.getByLabel('New post').hover();
  await page.mouse.down();
  const library = await pictures;
  await page.mouse.up();
  const names = ['etna', 'ash', 'smoke', 'steam', 'lava'];
  await library.setFiles(names.map((name) => ({ ...picture, name: `${name}.png` })));
  // One post from the first upload and one for each of the five pictures make six.
  await expect.poll(posts).toHaveLength(6);
  expect(posts()).toContainEqual(
    expect.objectContaining({ wall_id: 101, attachment: expect.stringMatching(/lava\.png$/) }),
  );
  const atStorage = log.everything().filter(({ host }) => host === 'upload-storage.test');
  const sent = atStorage.filter(({ method }) => method !== 'GET');
  // All six files start a session and send one chunk each, and the refused chunk is counted too.
  // The picture it belonged to then goes out as the single form. Sorting makes the order of
  // parallel uploads irrelevant.
  expect(sent.map(({ method, path }) => `${method} ${path.split('/')[1]}`).sort()).toEqual([
    'POST forms',
    ...Array(6).fill('POST sessions'),
    ...Array(6).fill('PUT sessions'),
  ]);
  expect(atStorage.filter(({ headers }) => headers.authorization)).toEqual([]);
});

for (const textScale of [1, 2]) {
  test(`scrolls to the end of a phone's menu at a text scale of ${textScale}`, async ({
    page,
    viewport,
  }) => {
    test.skip(viewport!.width > 600, 'A tablet shows the whole menu.');
    await enlargeText(page, textScale);
    await signInAndWait(page);
    await openVolcanoes(page);
    for (const [width, height] of [
      [320, 568],
      [640, 360],
    ] as const) {
      await page.setViewportSize({ width, height });
      await openMenu(page);
      // The wheel scrolls what lies under the pointer, so the pointer has to be over the menu.
      await page.mouse.move(width / 2, height / 2);
      // A turn of the wheel may come before the menu can scroll, so turning and checking are
      // repeated together. The short timeout keeps each attempt brief, and a ratio of 1 requires
      // the whole entry to be visible.
      await expect(async () => {
        await page.mouse.wheel(0, 2000);
        await expect(entry(page, 'Help')).toBeInViewport({ ratio: 1, timeout: 500 });
      }).toPass();
      await goBack(page);
      // The menu must be gone before the next size is set, as it is opened again there.
      await expect(page.getByRole('dialog')).toHaveCount(0);
    }
  });
}

test('keeps panels clear of the system buttons on a phone in landscape', async ({
  page,
  viewport,
}) => {
  test.skip(viewport!.width > 600, "A tablet's buttons stay at the bottom.");
  await page.setViewportSize({ width: 844, height: 390 });
  await setSafeArea(page);
  await signInAndWait(page);
  await openVolcanoes(page);
  await page.getByTestId('settings.button').click();
  // The right edge of the title field, which must not pass 844 - 48 = 796. It is polled because
  // the panel may still be moving.
  const end = async () => {
    const { x, width } = (await page.getByRole('textbox', { name: 'Title' }).boundingBox())!;
    return x + width;
  };
  await expect.poll(end).toBeLessThanOrEqual(844 - 48);
});
