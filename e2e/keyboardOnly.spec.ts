import type { Locator, Page } from '@playwright/test';
import { getReceivedMessages, openVolcanoes, post } from './boardPage';
import { signInAndWait, expect, goBack, test } from './fixtures';

// Screen reader users rely on names, roles and the keyboard, so these tests use nothing else.

test.skip(({ viewport }) => viewport!.width > 600);
test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

/** Tabs from the focused element to the given one, which must be at most 12 steps away. */
async function tabTo(page: Page, part: Locator) {
  for (let steps = 0; steps < 12; steps += 1) {
    await page.keyboard.press('Tab');
    const isReached = await part.evaluate((element) => element === document.activeElement);
    if (isReached) return;
  }
  await expect(part).toBeFocused();
}

async function tabToAndPress(page: Page, part: Locator) {
  await expect(part).toBeVisible();
  await tabTo(page, part);
  await page.keyboard.press('Enter');
}

test.beforeEach(async ({ page }) => {
  await signInAndWait(page);
  await openVolcanoes(page);
});

test('shares a board by keyboard', async ({ page }) => {
  const share = page.getByRole('menuitem', { name: 'Share', exact: true });
  await share.press('Enter');
  const title = page.getByRole('heading', { name: 'Share', exact: true });
  await expect(title).toBeFocused();
  const privacy = button(page, 'CHANGE PRIVACY');
  await tabToAndPress(page, privacy);
  await expect(title).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Change privacy' })).toBeFocused();
  await goBack(page);
  await expect(privacy).toBeFocused();

  await tabToAndPress(page, button(page, 'Copy link to clipboard'));
  await expect
    .poll(() => page.evaluate(() => navigator.clipboard.readText()))
    .toContain('/ada/volcanoes');
  await expect(button(page, 'Done')).toBeFocused();
  await page.keyboard.press('Enter');
  await goBack(page);
  await expect(share).toBeFocused();
});

test('adds a comment by keyboard', async ({ page }) => {
  await post(page, 'New word: magma').getByRole('link', { name: 'New word: magma' }).press('Enter');
  await expect(page.getByText('5 / 6')).toBeFocused();
  await tabToAndPress(page, button(page, 'Comments'));
  const comment = page.getByRole('textbox', { name: 'Add comment' });
  await tabTo(page, comment);
  await page.keyboard.type('Hot!');
  await tabToAndPress(page, button(page, 'Submit'));
  await expect(comment).toHaveValue('');
  await expect(comment).toBeFocused();
  await expect(page.getByText('Hot!')).toBeVisible();
});

test('sorts the posts of a board by keyboard', async ({ page }) => {
  const settings = button(page, 'Settings');
  await settings.press('Enter');
  const sort = page.getByRole('button', { name: 'Sort' });
  await sort.press('Enter');
  const choice = page.getByRole('radio', { name: 'Newest to oldest' });
  await tabToAndPress(page, choice);
  await expect(choice).toBeChecked();
  await tabToAndPress(page, button(page, 'Save'));
  await expect(sort).toContainText('Date');
  await expect(sort).toBeFocused();
});

test('attaches a recording to a post by keyboard', async ({ page }) => {
  await page.evaluate(() => {
    const silence = () => new AudioContext().createMediaStreamDestination().stream;
    navigator.mediaDevices.getUserMedia = async () => silence();
  });
  await page.getByLabel('New post').press('Enter');
  // The focus moves when a window opens or closes, so wait for that before pressing the next key.
  await expect(button(page, 'Close')).toBeFocused();
  await button(page, 'More').press('Enter');
  await expect(button(page, 'Close')).toBeFocused();
  await button(page, 'Audio Recorder').press('Enter');
  await tabToAndPress(page, button(page, 'Record'));
  await expect(button(page, 'Pause')).toBeFocused();
  await tabToAndPress(page, button(page, 'NEXT'));
  await tabToAndPress(page, button(page, 'SAVE'));
  await expect(button(page, 'Remove')).toBeVisible();
  await expect(button(page, 'Close')).toBeFocused();
  await tabToAndPress(page, button(page, 'Publish'));
  await expect
    .poll(
      async () =>
        (await getReceivedMessages(page)).findLast(({ name }) => name === 'savePost')?.data,
    )
    .toMatchObject({ attachment: expect.any(String) });
});
