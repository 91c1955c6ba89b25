import type { Page } from '@playwright/test';
import { openVolcanoes, post } from './boardPage';
import { beSignedIn, currentRoute, expect, follow, leaveScreen, test } from './corkel';

const readingLog = 'https://corkel.test/ada/reading_log';
const windows = (page: Page) => page.getByRole('dialog');
const route = (page: Page) => expect.poll(() => currentRoute(page));

test('a link that opens another board closes the menu of a post, and the question that came of it', async ({
  page,
}) => {
  await beSignedIn(page);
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
    await follow(page, readingLog);
    await route(page).toMatchObject({ params: { corkel: { title: 'Reading log' } } });
    await expect(windows(page)).toHaveCount(0);
    await leaveScreen(page);
    await expect(post(page, 'Shield volcanoes')).toBeVisible();
    await expect(windows(page)).toHaveCount(0);
  }
});

test('what somebody writes waits on its board while another one is open', async ({ page }) => {
  const subject = page.getByPlaceholder('Subject');
  await beSignedIn(page);
  await openVolcanoes(page);
  await page.getByLabel('New post').click();
  await subject.fill('Etna');
  await follow(page, readingLog);
  await expect(subject).toBeHidden();
  await leaveScreen(page);
  await expect(subject).toHaveValue('Etna');
});

test('a list that was covered is where it was left, and draws no more than can be seen', async ({
  page,
}) => {
  await beSignedIn(page);
  const isPhone = page.viewportSize()!.width < 600;
  if (isPhone) {
    await page.getByRole('button', { name: 'Back to Accounts' }).click();
    await page.getByTestId('list-item-user:7').click();
    await page.getByRole('button', { name: 'Folder: All' }).click();
  } else {
    await page.getByTestId('side-bar').getByRole('button', { name: 'ada' }).click();
  }
  const name = isPhone ? /Made by/ : /^Show more menu of corkel/;
  const boards = page.getByRole('button', { name, includeHidden: true });
  const places = () => boards.evaluateAll((all) => all.map((one) => one.getBoundingClientRect().y));
  // A list that is still coming in does not scroll yet.
  await expect(async () => {
    await boards.first().hover();
    await page.mouse.wheel(0, 600);
    const highest = async () => Math.min(...(await places()));
    await expect.poll(highest, { timeout: 5000 }).toBeLessThan(0);
  }).toPass();
  // The second page of twenty comes with the scrolling, and there is a third.
  await expect(boards).toHaveCount(40);
  const before = await places();

  await openVolcanoes(page);
  expect(await places()).toEqual(before);
  await leaveScreen(page);
  await expect(boards.last()).toBeVisible();
  expect(await places()).toEqual(before);
});

test('a tablet that is turned opens nothing of the home over a board', async ({
  page,
  viewport,
}) => {
  test.skip(viewport!.width < 600);
  const turn = (width: number) => page.setViewportSize({ width, height: viewport!.height });
  await turn(820);
  await beSignedIn(page);
  await page.getByTestId('tab-bar-create').click();
  await expect(page.getByText('Choose a format')).toBeVisible();
  await openVolcanoes(page);
  await turn(1180);
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
  await page.waitForTimeout(500); // the home's panel would have come by now
  await expect(windows(page)).toHaveCount(0);
  await leaveScreen(page);
  await expect(page.getByTestId('side-bar')).toBeVisible();
  await expect(windows(page)).toHaveCount(0);
});
