import type { Locator, Page } from '@playwright/test';
import { heard, openVolcanoes, post } from './boardPage';
import { beSignedIn, expect, goBack, test } from './corkel';

// Somebody who does not see the screen goes by names, roles and keys alone.

test.skip(({ viewport }) => viewport!.width > 600);
test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

/** Goes on from where the focus is: what is looked for must come soon. */
async function tabTo(page: Page, part: Locator) {
  for (let steps = 0; steps < 12; steps += 1) {
    await page.keyboard.press('Tab');
    const isReached = await part.evaluate((element) => element === document.activeElement);
    if (isReached) return;
  }
  await expect(part).toBeFocused();
}

async function goOnTo(page: Page, part: Locator) {
  await expect(part).toBeVisible();
  await tabTo(page, part);
  await page.keyboard.press('Enter');
}

test.beforeEach(async ({ page }) => {
  await beSignedIn(page);
  await openVolcanoes(page);
});

test('a board is shared', async ({ page }) => {
  const share = page.getByRole('menuitem', { name: 'Share', exact: true });
  await share.press('Enter');
  const title = page.getByRole('heading', { name: 'Share', exact: true });
  await expect(title).toBeFocused();
  const privacy = button(page, 'CHANGE PRIVACY');
  await goOnTo(page, privacy);
  await expect(title).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Change privacy' })).toBeFocused();
  await goBack(page);
  await expect(privacy).toBeFocused();

  await goOnTo(page, button(page, 'Copy link to clipboard'));
  await expect
    .poll(() => page.evaluate(() => navigator.clipboard.readText()))
    .toContain('/ada/volcanoes');
  await expect(button(page, 'Done')).toBeFocused();
  await page.keyboard.press('Enter');
  await goBack(page);
  await expect(share).toBeFocused();
});

test('a comment is answered', async ({ page }) => {
  await post(page, 'New word: magma').getByRole('link', { name: 'New word: magma' }).press('Enter');
  await expect(page.getByText('5 / 6')).toBeFocused();
  await goOnTo(page, button(page, 'Comments'));
  const comment = page.getByRole('textbox', { name: 'Add comment' });
  await tabTo(page, comment);
  await page.keyboard.type('Hot!');
  await goOnTo(page, button(page, 'Submit'));
  await expect(comment).toHaveValue('');
  await expect(comment).toBeFocused();
  await expect(page.getByText('Hot!')).toBeVisible();
});

test('the posts of a board are sorted', async ({ page }) => {
  const settings = button(page, 'Settings');
  await settings.press('Enter');
  const sort = page.getByRole('button', { name: 'Sort' });
  await sort.press('Enter');
  const choice = page.getByRole('radio', { name: 'Newest to oldest' });
  await goOnTo(page, choice);
  await expect(choice).toBeChecked();
  await goOnTo(page, button(page, 'Save'));
  await expect(sort).toContainText('Date');
  await expect(sort).toBeFocused();
});

test('a recording goes with a post', async ({ page }) => {
  await page.evaluate(() => {
    const silence = () => new AudioContext().createMediaStreamDestination().stream;
    navigator.mediaDevices.getUserMedia = async () => silence();
  });
  await page.getByLabel('New post').press('Enter');
  await button(page, 'More').press('Enter');
  await button(page, 'Audio Recorder').press('Enter');
  await goOnTo(page, button(page, 'Record'));
  await expect(button(page, 'Pause')).toBeFocused();
  await goOnTo(page, button(page, 'NEXT'));
  await goOnTo(page, button(page, 'SAVE'));
  await expect(button(page, 'Remove')).toBeVisible();
  await goOnTo(page, button(page, 'Publish'));
  await expect
    .poll(async () => (await heard(page)).findLast(({ name }) => name === 'savePost')?.data)
    .toMatchObject({ attachment: expect.any(String) });
});
