import type { Locator, Page } from '@playwright/test';
import { openVolcanoes, getPanelPage, post } from './boardPage';
import { openNewPost } from './composer';
import {
  signInAndWait,
  expect,
  followLink,
  waitForFrames,
  openScreen,
  setSafeArea,
  test,
  waitForKeyboard,
} from './fixtures';
import { requestAs } from './requestAs';

// A phone's keyboard covers much of the app. These tests check that the user still sees the parts they need while
// typing.

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

/** Returns whether an element is fully visible from top to bottom, with nothing on top of it. */
const isFullyVisible = (part: Locator) =>
  part.evaluate((element) => {
    const { left, width, top, bottom } = element.getBoundingClientRect();
    return [top + 2, bottom - 2].every((y) =>
      element.contains(document.elementFromPoint(left + width / 2, y)),
    );
  });

/** Clicks the field before filling it, as a user does: a field that is focused without a click may have no keyboard. */
async function clickAndFill(field: Locator, text: string) {
  await field.click();
  await field.fill(text);
}

const keyboard = (page: Page) => page.getByTestId('soft-keyboard');

/** Checks only the position, for elements that don't receive taps. */
async function expectPositionAboveKeyboard(page: Page, part: Locator) {
  await expect(part).toBeVisible();
  await waitForKeyboard(page);
  const keyboardArea = (await keyboard(page).boundingBox())!;
  const getBottom = async () => {
    const { y, height } = (await part.boundingBox())!;
    return y + height;
  };
  await expect.poll(getBottom).toBeLessThanOrEqual(keyboardArea.y);
}

/** Checks that the elements are visible above the keyboard, on a tablet in both orientations. */
async function expectAboveKeyboard(page: Page, ...parts: Locator[]) {
  const { width, height } = page.viewportSize()!;
  const isPhone = Math.min(width, height) < 600;
  const sizes = [{ width, height }, ...(isPhone ? [] : [{ width: height, height: width }])];
  for (const size of sizes) {
    await page.setViewportSize(size);
    await waitForKeyboard(page);
    for (const part of parts) await expect.poll(() => isFullyVisible(part), `${part}`).toBe(true);
  }
  await page.setViewportSize({ width, height });
}

test('keeps the field and the button of a new or edited comment above the keyboard', async ({
  page,
}, { project }) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  await post(page, 'New word: magma').getByRole('heading').click();
  if (project.name === 'phone') await button(page, 'Comments').click();
  const comment = page.getByRole('textbox', { name: 'Add comment' });
  const send = button(page, 'Submit');
  await clickAndFill(comment, 'Hot!');
  await expectAboveKeyboard(page, comment, send);

  // A tap beside the text reopens the keyboard.
  await page.keyboard.press('Escape');
  await expect(keyboard(page)).toBeHidden();
  const { x, y, height } = (await comment.boundingBox())!;
  await page.mouse.click(x - 4, y + height / 2);
  await waitForKeyboard(page);

  await send.click();
  // One of the two menus belongs to the post itself.
  await expect(page.getByRole('button', { name: 'More', exact: true })).toHaveCount(2);
  const row = page.locator('div', { hasText: 'Hot!' }).filter({ has: button(page, 'More') });
  await row.last().getByRole('button', { name: 'More' }).click();
  await button(page, 'Edit comment').click();
  const editor = page.getByRole('textbox', { name: /^Edit comment/ });
  await editor.click();
  await expectAboveKeyboard(page, editor, button(page, 'Update'));
});

test("shows a comment's menu next to the comment after the menu has closed the keyboard", async ({
  page,
}, { project }) => {
  test.skip(project.name === 'phone', 'On a phone, the menu is at the bottom of the screen.');
  for (const html_body of ['Hot!', 'Very hot!', 'Too hot!', 'Cold.'])
    await requestAs(page, 'ada', 'POST', '/api/7/comments', {
      attributes: { wish_id: 1005, html_body },
    });
  await signInAndWait(page);
  await openVolcanoes(page);
  await post(page, 'New word: magma').getByRole('heading').click();
  await page.getByRole('textbox', { name: 'Add comment' }).click();
  await waitForKeyboard(page);
  const more = page.getByRole('button', { name: 'More', exact: true }).nth(1);
  await more.click();
  await expect(keyboard(page)).toBeHidden();
  const getTop = async (part: Locator) => (await part.boundingBox())!.y;
  const getDistance = async () =>
    Math.abs((await getTop(button(page, 'Delete comment'))) - (await getTop(more)));
  await expect.poll(getDistance).toBeLessThan(50);
});

test("keeps a post's formatting bar above the keyboard", async ({ page }) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  await expect.poll(() => isFullyVisible(page.getByLabel('New post'))).toBe(true);
  await openNewPost(page);
  const body = page.getByTitle('Write something beautiful...');
  await clickAndFill(body.contentFrame().locator('trix-editor'), 'Lava');
  await expectAboveKeyboard(page, button(page, 'Bold'), button(page, 'Publish'));
});

test("keeps a post's subject and a poll's caption visible when the user returns to them from a long text", async ({
  page,
}) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  await page.getByLabel('New post').click();
  await button(page, 'More').click();
  await button(page, 'Poll').press('Enter');
  for (const name of ['Poll question input', 'Poll choice 1', 'Poll choice 2'])
    await page.getByLabel(name).fill('Hot?');
  await button(page, 'Add').click();
  const subject = page.getByPlaceholder('Subject');
  await subject.click();
  await page.keyboard.type('Etna');
  const body = page.getByTitle('Write something beautiful...').contentFrame();

  for (const field of [subject, page.getByPlaceholder('Add a caption')]) {
    await body.locator('trix-editor').click({ position: { x: 5, y: 5 } });
    await expect(button(page, 'Bold')).toBeVisible();
    await page.keyboard.insertText('Lava\n'.repeat(40));
    await expect.poll(() => isFullyVisible(field)).toBe(false);
    await field.click();
    await expect(button(page, 'Bold')).toBeHidden();
    await page.waitForTimeout(500); // the post would have scrolled back to the text by now
    expect(await isFullyVisible(field)).toBe(true);
  }
});

test("shows a post's text above the keyboard, and its attachment buttons after closing the keyboard, on a small tablet", async ({
  page,
}, { project }) => {
  test.skip(project.name === 'phone');
  await page.setViewportSize({ width: 960, height: 600 });
  await signInAndWait(page);
  await openVolcanoes(page);
  const plus = page.getByLabel('New post');
  await plus.press('Enter');
  await button(page, 'Close').press('Enter');
  await plus.press('Enter');
  // Keyboard and screen reader users start here, because the subject isn't focused: its keyboard would hide the buttons.
  await expect(button(page, 'Close')).toBeFocused();
  const camera = button(page, 'Camera');
  await camera.click({ trial: true });
  const subject = page.getByPlaceholder('Subject');
  await subject.click();
  await expectAboveKeyboard(page, subject);

  const body = page.getByTitle('Write something beautiful...');
  await body.contentFrame().locator('trix-editor').click();
  await expectAboveKeyboard(page, button(page, 'Bold'));
  await page.keyboard.press('Escape');
  await expect(keyboard(page)).toBeHidden();
  await camera.click({ trial: true });
});

test("keeps the lower fields of a board's settings above the keyboard", async ({ page }) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  await page.getByTestId('settings.button').click();
  const address = page.getByRole('textbox', { name: 'URL' });
  await address.click();
  await expectPositionAboveKeyboard(page, address);
  await address.fill('a b');
  await expectPositionAboveKeyboard(page, page.getByText('Letters, numbers'));

  await button(page, 'Reactions').click();
  await page.getByRole('radio', { name: /^Grade/ }).click();
  const grade = page.getByLabel('Set max grade');
  await grade.click();
  await grade.fill('120');
  await expectPositionAboveKeyboard(page, page.getByText('Must be between 1-100'));
});

/** A board's search button, which is below or beside the board. The dashboard behind the board has one too. */
const searchButton = (page: Page) => page.getByLabel(/^Search (posts|and filter)/).last();

async function searchWithoutResults(page: Page) {
  await searchButton(page).click();
  await clickAndFill(page.getByPlaceholder('Search posts'), 'pumice');
  await expectAboveKeyboard(page, page.getByText('No results found'), button(page, 'Reset all'));
}

test('keeps the message "No results found" above the keyboard', async ({ page }) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  await searchWithoutResults(page);
});

test("fits a board's page exactly above the keyboard", async ({ page }) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  const frame = page.getByTitle('corkel.webview');
  const body = frame.contentFrame().locator('body');
  await body.evaluate((element) => element.prepend(document.createElement('textarea')));
  await body.locator('textarea').first().click();
  await waitForKeyboard(page);
  const top = (await keyboard(page).boundingBox())!.y;
  await expect
    .poll(() => frame.evaluate((element) => element.getBoundingClientRect().bottom))
    .toBeCloseTo(top, 0);
});

test('reopens the keyboard after the user has chosen a colour for a new post', async ({ page }, {
  project,
}) => {
  test.skip(project.name === 'phone', 'Only a tablet focuses the first field');
  await signInAndWait(page);
  await openVolcanoes(page);
  await page.getByLabel('New post').click();
  await waitForKeyboard(page);
  await button(page, 'White').click();
  await expect(keyboard(page)).toBeHidden();
  await button(page, 'Red').click();
  await waitForKeyboard(page);
});

test('keeps the keyboard open when the user taps an email field', async ({ page }) => {
  await page.goto('/');
  for (const screen of ['LoginEmailScreen', 'ContactSupportScreen'] as const) {
    await openScreen(page, screen);
    const email = page.getByRole('textbox', { name: /email/i });
    await email.click();
    await expect(page.getByTestId('soft-keyboard')).toBeVisible();
    await page.waitForTimeout(400); // the keyboard would have closed by now
    await expectAboveKeyboard(page, email);
    await page.keyboard.press('Escape');
  }
});

test('keeps the results of a place search above the keyboard', async ({ page }) => {
  await signInAndWait(page);
  await followLink(page, 'https://corkel.test/ada/where_our_families_come_from');
  await post(page, 'Oaxaca').waitFor();
  await page.getByLabel('New post').click();
  await button(page, 'Location').click();
  const search = page.getByPlaceholder('Search a location');
  await clickAndFill(search, 'a');
  await page.getByText('Atacama Desert').hover();
  await expectAboveKeyboard(page, search);
});

test('keeps web pages above the keyboard, on a screen and in a panel', async ({ page }) => {
  await signInAndWait(page);
  await openScreen(page, 'DeleteAccountScreen', { token: null });
  const account = page.getByTitle('Delete account');
  await account.contentFrame().getByLabel('Password').click();
  await expectAboveKeyboard(page, account);

  await openVolcanoes(page);
  await post(page, 'Shield volcanoes').getByRole('button', { name: 'Post actions' }).click();
  await button(page, 'Report post').click();
  const report = await getPanelPage(page, 'Report');
  await report.locator('main').evaluate((main) => {
    main.prepend(document.createElement('textarea'));
  });
  await report.getByRole('textbox').click();
  await expectAboveKeyboard(page, page.getByTitle('Report', { exact: true }));
});

test('keeps the fields and buttons of the older sign-in screens above the keyboard', async ({
  page,
}, { project }) => {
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

test.describe('on a phone in landscape', () => {
  test.skip(({ viewport }) => viewport!.width > 600);

  test.beforeEach(async ({ page }) => {
    await page.setViewportSize({ width: 844, height: 390 });
    await setSafeArea(page);
    await signInAndWait(page);
    await openVolcanoes(page);
  });

  test('keeps the field and the buttons of a long comment above the keyboard', async ({ page }) => {
    await post(page, 'Shield volcanoes').getByRole('button', { name: 'Comments' }).click();
    const comment = page.getByLabel('Text input field');
    await clickAndFill(comment, 'Hot\n'.repeat(9));
    await expectAboveKeyboard(page, comment, button(page, 'Submit'));
    await button(page, 'Submit').click();
    await button(page, 'More').click();
    await button(page, 'Edit comment').click();
    await clickAndFill(comment, 'Hot\n'.repeat(9));
    await expectAboveKeyboard(page, comment, button(page, 'CANCEL'), button(page, 'SAVE'));
  });

  test('keeps the field and the buttons for inviting members above the keyboard', async ({
    page,
  }) => {
    await page.getByRole('menuitem', { name: 'Share', exact: true }).click();
    await button(page, 'ADD OR EDIT MEMBERS').click();
    const search = page.getByRole('searchbox', { name: 'Search bar' });
    await clickAndFill(search, 'new@example.org');
    await expectAboveKeyboard(page, search, button(page, 'ADD'), button(page, 'SAVE'));
  });

  test('keeps the icon search above the keyboard, and closes the keyboard when the user leaves it', async ({
    page,
  }) => {
    await page.getByTestId('settings.button').click();
    await button(page, 'Icon').click();
    const search = page.getByRole('searchbox');
    await search.click();
    await expectAboveKeyboard(page, search);
    await page.getByRole('menuitem', { name: 'Custom' }).click();
    await expect(keyboard(page)).toBeHidden();
  });

  test('keeps the message "No results found" and the buttons at the edges of the screen visible', async ({
    page,
  }) => {
    await expect.poll(() => isFullyVisible(searchButton(page))).toBe(true);
    await searchWithoutResults(page);
    await button(page, 'Done').click();
    await page.getByRole('menuitem', { name: 'More' }).click();
    await button(page, 'Edit bookmark').click();
    await expect.poll(() => isFullyVisible(button(page, 'Unbookmark all'))).toBe(true);
  });

  test('lets the user tap a line of a new post above the keyboard', async ({ page }) => {
    await page.getByLabel('New post').click();
    const text = page.getByTitle('Write something beautiful...').contentFrame();
    await clickAndFill(text.locator('trix-editor'), 'Lava');
    await waitForKeyboard(page);
    await text.getByText('Lava').click();
  });

  test('keeps the code for deleting a board above the keyboard', async ({ page }) => {
    await page.getByRole('menuitem', { name: 'More' }).click();
    await button(page, 'Delete').click();
    const code = page.getByText(/^\d{4}$/);
    const field = page.getByRole('textbox', { name: 'Delete this corkel?' });
    await field.click();
    await expectAboveKeyboard(page, code, field);
  });

  test('keeps the last choice of a poll above the keyboard', async ({ page }) => {
    await page.getByLabel('New post').click();
    await button(page, 'More').click();
    await button(page, 'Poll').press('Enter');
    const choice = page.getByLabel('Poll choice 2');
    await choice.hover();
    await waitForFrames(page);
    await choice.click();
    await expectAboveKeyboard(page, choice);
  });
});
