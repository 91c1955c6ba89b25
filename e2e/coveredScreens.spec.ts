import type { Page } from '@playwright/test';
import { openReadingLog, openVolcanoes, post } from './boardPage';
import {
  signInAndWait,
  currentRoute,
  expect,
  goBack,
  isPhone,
  leaveScreen,
  openAccount,
  test,
} from './fixtures';

const windows = (page: Page) => page.getByRole('dialog');
const route = (page: Page) => expect.poll(() => currentRoute(page));

test("closes a post's menu and its confirmation dialog when a link opens another board", async ({
  page,
}) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  const openMenu = () =>
    post(page, 'Shield volcanoes').getByRole('button', { name: 'Post actions' }).click();
  for (const open of [
    openMenu,
    async () => {
      await openMenu();
      await page.getByRole('button', { name: 'Delete post', exact: true }).click();
      await expect(page.getByText('This cannot be undone.')).toBeVisible();
    },
  ]) {
    await open();
    await expect(windows(page)).toBeVisible();
    await openReadingLog(page);
    await expect(windows(page)).toHaveCount(0);
    await leaveScreen(page);
    await expect(post(page, 'Shield volcanoes')).toBeVisible();
    await expect(windows(page)).toHaveCount(0);
  }
});

test('keeps a draft on its board while another board is open', async ({ page }) => {
  const subject = page.getByPlaceholder('Subject');
  await signInAndWait(page);
  await openVolcanoes(page);
  await page.getByLabel('New post').click();
  await subject.fill('Etna');
  await openReadingLog(page);
  await expect(subject).toBeHidden();
  await leaveScreen(page);
  await expect(subject).toHaveValue('Etna');
});

for (const [purpose, openCanvas] of [
  [
    'a post',
    async (page: Page) => {
      await page.getByLabel('New post').click();
      await page.getByRole('button', { name: 'More', exact: true }).last().click();
      // Press Enter instead of clicking, because the half-open sheet of a phone hides this button.
      await page.getByRole('button', { name: 'Drawing' }).press('Enter');
    },
  ],
  [
    "the board's icon",
    async (page: Page) => {
      await page.getByTestId('settings.button').click();
      await page.getByRole('button', { name: 'Icon', exact: true }).click();
      await page.getByRole('menuitem', { name: 'Custom' }).click();
      await page.getByRole('button', { name: 'Drawing' }).click();
    },
  ],
] as const) {
  test(`keeps a drawing for ${purpose} while a link opens another board`, async ({ page }) => {
    await signInAndWait(page);
    await openVolcanoes(page);
    await openCanvas(page);
    const canvas = page.getByTestId('drawing-canvas');
    await canvas.click();
    await expect(canvas.locator('polyline')).toHaveCount(1);
    await openReadingLog(page);
    await goBack(page);
    await route(page).toMatchObject({ params: { corkel: { title: 'Volcanoes' } } });
    await expect(canvas.locator('polyline')).toHaveCount(1);
  });
}

test('keeps the scroll position and the number of rendered rows of a list while a board covers it', async ({
  page,
}) => {
  await signInAndWait(page);
  await openAccount(page);
  const name = isPhone(page) ? /Made by/ : /^Show more menu of corkel/;
  const boards = page.getByRole('button', { name, includeHidden: true });
  const places = () => boards.evaluateAll((all) => all.map((one) => one.getBoundingClientRect().y));
  // The list can't be scrolled until it has opened.
  await expect(async () => {
    await boards.first().hover();
    await page.mouse.wheel(0, 600);
    const highest = async () => Math.min(...(await places()));
    await expect.poll(highest, { timeout: 5000 }).toBeLessThan(0);
  }).toPass();
  // Scrolling has loaded the second page of 20 boards. A third page exists, but must not load yet.
  await expect(boards).toHaveCount(40);
  const before = await places();

  await openVolcanoes(page);
  expect(await places()).toEqual(before);
  await leaveScreen(page);
  await expect(boards.last()).toBeVisible();
  expect(await places()).toEqual(before);
});

test("does not open the dashboard's panel over a board when a tablet is rotated", async ({
  page,
  viewport,
}) => {
  test.skip(viewport!.width < 600);
  const setWidth = (width: number) => page.setViewportSize({ width, height: viewport!.height });
  await setWidth(820);
  await signInAndWait(page);
  await page.getByTestId('tab-bar-create').click();
  await expect(page.getByText('Choose a format')).toBeVisible();
  await openVolcanoes(page);
  await setWidth(1180);
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
  await page.waitForTimeout(500); // the dashboard's panel would have opened by now
  await expect(windows(page)).toHaveCount(0);
  await leaveScreen(page);
  await expect(page.getByTestId('side-bar')).toBeVisible();
  await expect(windows(page)).toHaveCount(0);
});
