import type { Locator, Page } from '@playwright/test';
import { openVolcanoes, pageAtRest, post } from './boardPage';
import { beSignedIn, expect, follow, framesDrawn, openScreen, showBars, test } from './corkel';

// While somebody types, a phone's keyboard covers a good part of the app.

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

/** From the first line to the last, and nothing lies over it. */
const isWhole = (part: Locator) =>
  part.evaluate((element) => {
    const { left, width, top, bottom } = element.getBoundingClientRect();
    return [top + 2, bottom - 2].every((y) =>
      element.contains(document.elementFromPoint(left + width / 2, y)),
    );
  });

/** As a person does: a field that has the focus without a press can be without a keyboard. */
async function write(field: Locator, text: string) {
  await field.click();
  await field.fill(text);
}

const keyboard = (page: Page) => page.getByTestId('soft-keyboard');

/** Until it has arrived, it covers less. */
const keyboardArrived = (page: Page) =>
  expect
    .poll(async () => (await keyboard(page).boundingBox())?.height)
    .toBe(page.viewportSize()!.height < 600 ? 195 : 348);

/** For what no finger can hit. */
async function expectSeenAboveKeyboard(page: Page, part: Locator) {
  await expect(part).toBeVisible();
  await keyboardArrived(page);
  const covered = (await keyboard(page).boundingBox())!;
  const endOf = async () => {
    const { y, height } = (await part.boundingBox())!;
    return y + height;
  };
  await expect.poll(endOf).toBeLessThanOrEqual(covered.y);
}

/** On a tablet also after it was turned. */
async function expectAboveKeyboard(page: Page, ...parts: Locator[]) {
  const { width, height } = page.viewportSize()!;
  const isPhone = Math.min(width, height) < 600;
  const sizes = [{ width, height }, ...(isPhone ? [] : [{ width: height, height: width }])];
  for (const size of sizes) {
    await page.setViewportSize(size);
    await keyboardArrived(page);
    for (const part of parts) await expect.poll(() => isWhole(part), `${part}`).toBe(true);
  }
  await page.setViewportSize({ width, height });
}

test('a comment, and one that is changed', async ({ page }, { project }) => {
  await beSignedIn(page);
  await openVolcanoes(page);
  await post(page, 'New word: magma').getByRole('heading').click();
  if (project.name === 'phone') await button(page, 'Comments').click();
  const comment = page.getByRole('textbox', { name: 'Add comment' });
  const send = button(page, 'Submit');
  await write(comment, 'Hot!');
  await expectAboveKeyboard(page, comment, send);

  // Put away, it comes back for a tap beside the text.
  await page.keyboard.press('Escape');
  await expect(keyboard(page)).toBeHidden();
  const { x, y, height } = (await comment.boundingBox())!;
  await page.mouse.click(x - 4, y + height / 2);
  await keyboardArrived(page);

  await send.click();
  // The post has had a menu all along.
  await expect(page.getByRole('button', { name: 'More', exact: true })).toHaveCount(2);
  const row = page.locator('div', { hasText: 'Hot!' }).filter({ has: button(page, 'More') });
  await row.last().getByRole('button', { name: 'More' }).click();
  await button(page, 'Edit comment').click();
  const editor = page.getByRole('textbox', { name: /^Edit comment/ });
  await editor.click();
  await expectAboveKeyboard(page, editor, button(page, 'Update'));
});

test('a post, and the bar that formats it', async ({ page }) => {
  await beSignedIn(page);
  await openVolcanoes(page);
  const plus = page.getByLabel('New post');
  await expect.poll(() => isWhole(plus)).toBe(true);
  await plus.click();
  const body = page.getByTitle('Write something beautiful...');
  await body.contentFrame().locator('trix-editor').fill('Lava');
  await expectAboveKeyboard(page, button(page, 'Bold'), button(page, 'Publish'));
});

test('a field far down in the settings of a board', async ({ page }) => {
  await beSignedIn(page);
  await openVolcanoes(page);
  await page.getByTestId('settings.button').click();
  const address = page.getByRole('textbox', { name: 'URL' });
  await address.click();
  await expectSeenAboveKeyboard(page, address);
  await address.fill('a b');
  await expectSeenAboveKeyboard(page, page.getByText('Letters, numbers'));

  await button(page, 'Reactions').click();
  await page.getByRole('radio', { name: /^Grade/ }).click();
  const grade = page.getByLabel('Set max grade');
  await grade.click();
  await grade.fill('120');
  await expectSeenAboveKeyboard(page, page.getByText('Must be between 1-100'));
});

/** Below a board or beside it. The home, which lies behind, has one as well. */
const searchButton = (page: Page) => page.getByLabel(/^Search (posts|and filter)/).last();

async function findNothing(page: Page) {
  await searchButton(page).click();
  await write(page.getByPlaceholder('Search posts'), 'pumice');
  await expectAboveKeyboard(page, page.getByText('No results found'), button(page, 'Reset all'));
}

test('that nothing was found on a board', async ({ page }) => {
  await beSignedIn(page);
  await openVolcanoes(page);
  await findNothing(page);
});

test('the whole page of a board, and no less of it', async ({ page }) => {
  await beSignedIn(page);
  await openVolcanoes(page);
  const frame = page.getByTitle('corkel.webview');
  const body = frame.contentFrame().locator('body');
  await body.evaluate((element) => element.prepend(document.createElement('textarea')));
  await body.locator('textarea').first().click();
  await keyboardArrived(page);
  const top = (await keyboard(page).boundingBox())!.y;
  await expect
    .poll(() => frame.evaluate((element) => element.getBoundingClientRect().bottom))
    .toBeCloseTo(top, 0);
});

test('a new post once its colour is chosen', async ({ page }, { project }) => {
  test.skip(project.name === 'phone', 'Only a tablet begins in the first field');
  await beSignedIn(page);
  await openVolcanoes(page);
  await page.getByLabel('New post').click();
  await keyboardArrived(page);
  await button(page, 'White').click();
  await expect(keyboard(page)).toBeHidden();
  await button(page, 'Red').click();
  await keyboardArrived(page);
});

test('a field to sign in that is pressed, not only focused', async ({ page }) => {
  await page.goto('/');
  for (const screen of ['LoginEmailScreen', 'ContactSupportScreen'] as const) {
    await openScreen(page, screen);
    const email = page.getByRole('textbox', { name: /email/i });
    await email.click();
    await expect(page.getByTestId('soft-keyboard')).toBeVisible();
    await page.waitForTimeout(400); // it would have gone by now
    await expectAboveKeyboard(page, email);
    await page.keyboard.press('Escape');
  }
});

test('the last of the places that were found', async ({ page }) => {
  await beSignedIn(page);
  await follow(page, 'https://corkel.test/ada/where_our_families_come_from');
  await post(page, 'Oaxaca').waitFor();
  await page.getByLabel('New post').click();
  await button(page, 'Location').click();
  const search = page.getByPlaceholder('Search a location');
  await write(search, 'a');
  await page.getByText('Atacama Desert').hover();
  await expectAboveKeyboard(page, search);
});

test('a web page on a screen, and one in a panel', async ({ page }) => {
  await beSignedIn(page);
  await openScreen(page, 'DeleteAccountScreen', { token: null });
  const account = page.getByTitle('Delete account');
  await account.contentFrame().getByLabel('Password').click();
  await expectAboveKeyboard(page, account);

  await openVolcanoes(page);
  await post(page, 'Shield volcanoes').getByRole('button', { name: 'Post actions' }).click();
  await button(page, 'Report post').click();
  const report = await pageAtRest(page, 'Report');
  await report.locator('main').evaluate((main) => {
    main.prepend(document.createElement('textarea'));
  });
  await report.getByRole('textbox').click();
  await expectAboveKeyboard(page, page.getByTitle('Report', { exact: true }));
});

test('a new password on the older sign-in pages', async ({ page }, { project }) => {
  await page.goto('/?capabilities=webLogin:off');
  await page.getByTestId('login-button').click();
  await page.getByLabel('Log in with email or username').fill('ada@corkel.test');
  await page.keyboard.press('Enter');
  await page.getByRole('link', { name: 'Forgot Password' }).click();
  const submit = page.getByRole('button', { name: 'Submit' });
  await expectAboveKeyboard(page, page.getByPlaceholder('Enter email'), submit);
  if (project.name === 'phone') return;

  await submit.click();
  await button(page, 'Okay').click();
  const password = page.getByRole('textbox', { name: 'Password' });
  await password.click();
  await expectAboveKeyboard(page, password, button(page, 'Log in'));
});

test.describe('on a phone that lies on its side', () => {
  test.skip(({ viewport }) => viewport!.width > 600);

  test.beforeEach(async ({ page }) => {
    await page.setViewportSize({ width: 844, height: 390 });
    await showBars(page);
    await beSignedIn(page);
    await openVolcanoes(page);
  });

  test('a long comment, and one that is changed', async ({ page }) => {
    await post(page, 'Shield volcanoes').getByRole('button', { name: 'Comments' }).click();
    const comment = page.getByLabel('Text input field');
    await write(comment, 'Hot\n'.repeat(9));
    await expectAboveKeyboard(page, comment, button(page, 'Submit'));
    await button(page, 'Submit').click();
    await button(page, 'More').click();
    await button(page, 'Edit comment').click();
    await write(comment, 'Hot\n'.repeat(9));
    await expectAboveKeyboard(page, comment, button(page, 'CANCEL'), button(page, 'SAVE'));
  });

  test('somebody who is invited', async ({ page }) => {
    await page.getByRole('menuitem', { name: 'Share', exact: true }).click();
    await button(page, 'ADD OR EDIT MEMBERS').click();
    const search = page.getByRole('searchbox', { name: 'Search bar' });
    await write(search, 'new@example.org');
    await expectAboveKeyboard(page, search, button(page, 'ADD'), button(page, 'SAVE'));
  });

  test('an icon that is searched', async ({ page }) => {
    await page.getByTestId('settings.button').click();
    await button(page, 'Icon').click();
    const search = page.getByRole('searchbox');
    await search.click();
    await expectAboveKeyboard(page, search);
    await page.getByRole('menuitem', { name: 'Custom' }).click();
    await expect(keyboard(page)).toBeHidden();
  });

  test('that nothing was found, and what else stands at the edge', async ({ page }) => {
    await expect.poll(() => isWhole(searchButton(page))).toBe(true);
    await findNothing(page);
    await button(page, 'Done').click();
    await page.getByRole('menuitem', { name: 'More' }).click();
    await button(page, 'Edit bookmark').click();
    await expect.poll(() => isWhole(button(page, 'Unbookmark all'))).toBe(true);
  });

  test('a line of a new post', async ({ page }) => {
    await page.getByLabel('New post').click();
    const text = page.getByTitle('Write something beautiful...').contentFrame();
    await text.locator('trix-editor').fill('Lava');
    await keyboardArrived(page);
    await text.getByText('Lava').click();
  });

  test('the code that deletes a board', async ({ page }) => {
    await page.getByRole('menuitem', { name: 'More' }).click();
    await button(page, 'Delete').click();
    const code = page.getByText(/^\d{4}$/);
    const field = page.getByRole('textbox', { name: 'Delete this corkel?' });
    await field.click();
    await expectAboveKeyboard(page, code, field);
  });

  test('the last choice of a poll', async ({ page }) => {
    await page.getByLabel('New post').click();
    await button(page, 'More').click();
    await button(page, 'Poll').press('Enter');
    const choice = page.getByLabel('Poll choice 2');
    await choice.hover();
    await framesDrawn(page);
    await choice.click();
    await expectAboveKeyboard(page, choice);
  });
});
