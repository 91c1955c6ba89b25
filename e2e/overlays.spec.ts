import type { Page } from '@playwright/test';
import { expect, goBack, test } from './corkel';

const openers = [
  ['Error', 'The name is taken.'],
  ['PromptModal', 'Rename Folder'],
  ['BottomDrawerModal', 'Line 5'],
  ['VerticalDrawer', 'Add to folder'],
  ['fromEnd', 'Line 8'],
  ['Below', 'Sort by'],
  ['In the middle', 'Colour'],
  ['Sheet', 'Sheet 1'],
] as const;

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
async function open(page: Page, name: string) {
  // A press on a page that has just begun to scroll belongs to the scrolling.
  await button(page, name).scrollIntoViewIfNeeded();
  await button(page, name).click();
}
const windows = (page: Page) => page.getByRole('dialog');

test.beforeEach(({ page }) => page.goto('/?gallery=kit'));

// A window that stays behind unseen would block the whole app.
test('whatever opens over a screen closes with the back button, and opens again', async ({
  page,
}) => {
  test.slow();
  for (const [name, text] of [...openers, ...openers]) {
    await open(page, name);
    await expect(page.getByText(text, { exact: true })).toBeInViewport();
    await expect(windows(page)).toBeVisible();
    await goBack(page);
    await expect(windows(page)).toHaveCount(0);
  }
});

test('a press beside it closes a window too', async ({ page }) => {
  const names = ['Error', 'AlertDialog', 'BottomDrawerModal', 'VerticalDrawer', 'Below'];
  for (const [index, name] of names.entries()) {
    await open(page, name);
    await expect(windows(page)).toBeVisible();
    // Not twice in one place: that would be a double tap. Some people press long, and so does a busy phone.
    await page.mouse.click(4 + index * 90, 40, { delay: 600 });
    await expect(windows(page)).toHaveCount(0);
  }
});

// The focus moves into the sheet while it is still below the window.
test('a sheet with a button rises above the bottom bar and no further', async ({ page }) => {
  await open(page, 'VerticalDrawer');
  const newFolder = button(page, 'New folder');
  await expect(newFolder).toBeFocused();
  const gap = async () => {
    const { y, height } = (await newFolder.boundingBox())!;
    return page.viewportSize()!.height - y - height;
  };
  await expect.poll(gap).toBe(48 + 16);
});

test('a window answers at once, but not to the second tap of the finger that opened or closed it', async ({
  page,
}) => {
  await page.clock.install();
  await page.reload();
  await button(page, 'Twice').scrollIntoViewIfNeeded();
  // A busy machine may take longer between two taps than a window takes to open, so time stands still.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 60_000));

  await button(page, 'Twice').click();
  const answer = windows(page).getByRole('button', { name: 'Delete' });
  const { x, y } = (await answer.boundingBox())!;
  const tapAnswer = () => page.mouse.click(x + 8, y + 8);
  await tapAnswer();
  await tapAnswer();
  await answer.dispatchEvent('click'); // as a key does
  await page.clock.runFor(1000);
  await expect(windows(page)).toHaveCount(0);
  await expect(page.getByText('1 deleted')).toBeVisible();

  // The finger is where the answer will lie.
  await button(page, 'Twice').dispatchEvent('click');
  await expect(answer).toBeVisible();
  await tapAnswer();
  await page.clock.runFor(1000);
  await expect(page.getByText('1 deleted')).toBeAttached();
  await tapAnswer();
  await page.clock.runFor(1000);
  await expect(page.getByText('2 deleted')).toBeVisible();
});

test('Escape closes only what lies on top', async ({ page }) => {
  await open(page, 'SchedulePostDialog');
  await windows(page).getByRole('button', { name: 'Select date and time' }).click();
  const picker = page.locator('dialog');
  await expect(picker).toBeVisible();
  await goBack(page);
  await expect(picker).toHaveCount(0);
  await expect(page.getByText('Schedule post', { exact: true })).toBeVisible();
  await goBack(page);
  await expect(windows(page)).toHaveCount(0);
});

test('what opens later lies on top, and Escape closes it first', async ({ page }) => {
  await open(page, 'Guarded');
  await expect(page.getByText('Draft')).toBeInViewport();
  const question = page.getByText('Close without saving?');

  await page.keyboard.press('Escape');
  await expect(question).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(question).toHaveCount(0);
  await expect(windows(page).getByText('Draft')).toBeVisible();

  await page.keyboard.press('Escape');
  await windows(page).getByRole('button', { name: 'Close' }).click();
  await expect(windows(page)).toHaveCount(0);
});

test('the focus goes into a window, and back to where it was', async ({ page }) => {
  for (const [name, first] of [
    ['Question', 'Leave'],
    ['AlertDialog', 'Keep editing'],
    ['fromEnd', 'Close'],
    ['Sheet', 'Close'],
  ] as const) {
    await button(page, name).press('Enter');
    await expect(windows(page).getByRole('button', { name: first })).toBeFocused();
    await page.keyboard.press('Escape');
    await expect(button(page, name)).toBeFocused();
  }
});

test('the focus finds its way through a menu that has gone', async ({ page }) => {
  await open(page, 'Error'); // loads what a prompt needs, so that it comes while the menu is still closing
  await expect(windows(page)).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(windows(page)).toHaveCount(0);

  await button(page, 'Below').press('Enter');
  await button(page, 'Rename').press('Enter');
  await expect(page.getByText('Sort by')).toHaveCount(0);
  await page.waitForTimeout(200); // the menu's window gives the focus back
  await expect(page.getByRole('textbox', { name: 'Name', exact: true })).toBeFocused();
  await goBack(page);
  await expect(button(page, 'Below')).toBeFocused();
});

test('a prompt is answered from the keyboard', async ({ page }) => {
  await open(page, 'Prompt');
  const name = page.getByRole('textbox', { name: 'New section' });
  await expect(name).toBeFocused();
  await name.fill('Tuesday');
  await name.press('Enter');
  // A busy browser can draw a toast so late that its three seconds are over.
  await expect(page.getByText('Section “Tuesday” added')).toBeAttached();

  await open(page, 'Prompt');
  await expect(name).toHaveValue('Monday');
  await expect(name).toBeFocused();
  await goBack(page);
  await expect(page.getByText('Nothing added')).toBeAttached();
});

test('an answer that takes its time keeps the alert until it is done', async ({ page }) => {
  await open(page, 'Question');
  await open(page, 'Leave');
  await expect(button(page, 'Leave')).toBeDisabled();
  await expect(button(page, 'Stay')).toBeDisabled();
  await expect(windows(page)).toHaveCount(0);
});

test('a panel that is wanted again turns round where it is', async ({ page }) => {
  await page.clock.install();
  await page.reload();
  const opener = await button(page, 'fromEnd').elementHandle();
  await opener!.click();
  const line = page.getByText('Line 8');
  await expect(line).toBeInViewport();
  const panel = await line.elementHandle();

  // Between two commands the panel could have gone, so time stands still.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 60_000));
  await page.keyboard.press('Escape');
  await page.clock.runFor(50);
  // The panel still covers the button, which then is no part of what can be found by its name.
  await opener!.dispatchEvent('click');
  await page.clock.runFor(1000);
  await expect(line).toBeInViewport();
  expect(await panel!.evaluate((element) => element.isConnected)).toBe(true);
});
