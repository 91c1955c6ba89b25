import type { Page } from '@playwright/test';
import { expect, goBack, test } from './fixtures';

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
  // Scroll first: while the page starts to scroll, a press would count as part of the scrolling.
  await button(page, name).scrollIntoViewIfNeeded();
  await button(page, name).click();
}
const windows = (page: Page) => page.getByRole('dialog');

test.beforeEach(({ page }) => page.goto('/?gallery=kit'));

// An invisible window that stays open would block the whole app.
test('closes every kind of dialog and drawer with the back button, and reopens it', async ({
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

test('closes a dialog or drawer when the user presses outside it', async ({ page }) => {
  const names = ['Error', 'AlertDialog', 'BottomDrawerModal', 'VerticalDrawer', 'Below'];
  for (const [index, name] of names.entries()) {
    await open(page, name);
    await expect(windows(page)).toBeVisible();
    // Press in another place each time, because two presses in the same place would be a double tap. Hold each press,
    // as some users and busy phones do.
    await page.mouse.click(4 + index * 90, 40, { delay: 600 });
    await expect(windows(page)).toHaveCount(0);
  }
});

// The focus moves into the sheet while the sheet is still below the window. Browsers would scroll the sheet up to show
// the focused button, and never scroll it back.
test('opens a sheet with its button exactly above the bottom bar', async ({ page }) => {
  await open(page, 'VerticalDrawer');
  const newFolder = button(page, 'New folder');
  await expect(newFolder).toBeFocused();
  const gap = async () => {
    const { y, height } = (await newFolder.boundingBox())!;
    return page.viewportSize()!.height - y - height;
  };
  await expect.poll(gap).toBe(48 + 16);
});

test('lets the user tap a new dialog immediately, but ignores the second tap of a double tap that opened or closed it', async ({
  page,
}) => {
  await page.clock.install();
  await page.reload();
  await button(page, 'Twice').scrollIntoViewIfNeeded();
  // Stop the clock, because a busy machine may take longer between two taps than a dialog takes to open.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 60_000));

  await button(page, 'Twice').click();
  const deleteButton = windows(page).getByRole('button', { name: 'Delete' });
  const { x, y } = (await deleteButton.boundingBox())!;
  const tapDelete = () => page.mouse.click(x + 8, y + 8);
  await tapDelete();
  await tapDelete();
  await deleteButton.dispatchEvent('click'); // as a key press does
  await page.clock.runFor(1000);
  await expect(windows(page)).toHaveCount(0);
  await expect(page.getByText('1 deleted')).toBeVisible();

  // The dialog's button opens under the finger.
  await button(page, 'Twice').dispatchEvent('click');
  await expect(deleteButton).toBeVisible();
  await tapDelete();
  await page.clock.runFor(1000);
  await expect(page.getByText('1 deleted')).toBeAttached();
  await tapDelete();
  await page.clock.runFor(1000);
  await expect(page.getByText('2 deleted')).toBeVisible();
});

test('closes only the topmost dialog with Escape', async ({ page }) => {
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

test('shows a later dialog on top, and closes it first with Escape', async ({ page }) => {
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

test('moves the focus into a dialog, and back to the opening button afterwards', async ({
  page,
}) => {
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

test('returns the focus to the menu button when a prompt that was opened from the menu closes', async ({
  page,
}) => {
  await open(page, 'Error'); // preloads the prompt's code so that the prompt opens while the menu is still closing
  await expect(windows(page)).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(windows(page)).toHaveCount(0);

  await button(page, 'Below').press('Enter');
  await button(page, 'Rename').press('Enter');
  await expect(page.getByText('Sort by')).toHaveCount(0);
  await page.waitForTimeout(200); // the closing menu returns the focus meanwhile
  await expect(page.getByRole('textbox', { name: 'Name', exact: true })).toBeFocused();
  await goBack(page);
  await expect(button(page, 'Below')).toBeFocused();
});

test('submits a prompt with the Enter key', async ({ page }) => {
  await open(page, 'Prompt');
  const name = page.getByRole('textbox', { name: 'New section' });
  await expect(name).toBeFocused();
  await name.fill('Tuesday');
  await name.press('Enter');
  // Don't require the toast to be visible: a busy browser may render it only when its three seconds are over.
  await expect(page.getByText('Section “Tuesday” added')).toBeAttached();

  await open(page, 'Prompt');
  await expect(name).toHaveValue('Monday');
  await expect(name).toBeFocused();
  await goBack(page);
  await expect(page.getByText('Nothing added')).toBeAttached();
});

test('keeps an alert open and disables its buttons until a slow action has finished', async ({
  page,
}) => {
  await open(page, 'Question');
  await open(page, 'Leave');
  await expect(button(page, 'Leave')).toBeDisabled();
  await expect(button(page, 'Stay')).toBeDisabled();
  await expect(windows(page)).toHaveCount(0);
});

test('reopens a closing panel from its current position', async ({ page }) => {
  await page.clock.install();
  await page.reload();
  const opener = await button(page, 'fromEnd').elementHandle();
  await opener!.click();
  const line = page.getByText('Line 8');
  await expect(line).toBeInViewport();
  const panel = await line.elementHandle();

  // Stop the clock, because the panel could finish closing between two commands.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 60_000));
  await page.keyboard.press('Escape');
  await page.clock.runFor(50);
  // The panel still covers the button, so the button can't be found by its role and name.
  await opener!.dispatchEvent('click');
  await page.clock.runFor(1000);
  await expect(line).toBeInViewport();
  expect(await panel!.evaluate((element) => element.isConnected)).toBe(true);
});
