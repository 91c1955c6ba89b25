import { enlargeText, findCutOffTexts } from './accessibility';
import { expect, test } from './fixtures';

test('requests a picture only once, in the size at which it is shown', async ({ page, log }) => {
  await page.goto('/?gallery=kit');
  await page.getByRole('button', { name: 'Error', exact: true }).click();
  const warningSign = page.getByRole('alert').locator('img');
  await expect(warningSign).toHaveJSProperty('naturalWidth', 64);
  await expect(warningSign).toHaveJSProperty('width', 64);

  const requests = log
    .all('/1/image')
    .filter(({ query }) => query.url?.endsWith('/icons/png/26a0.png'));
  expect(requests.map(({ query }) => query.t)).toEqual(['c_thumb,dpr_1,h_64,w_64']);
});

test('inserts a mention where its name is being typed', async ({ page }) => {
  await page.goto('/?gallery=kit');
  const comment = page.getByLabel('Comment', { exact: true });
  await comment.fill('a < b, @an!');
  await comment.press('ArrowLeft');
  await page.getByRole('button', { name: 'Mention Ann for "an"' }).click();
  await expect(comment).toHaveValue('a < b, Ann Example!');
  await comment.pressSequentially(' ok');
  await expect(comment).toHaveValue('a < b, Ann Example ok!');
});

test('keeps a mention until the user edits its name', async ({ page }) => {
  await page.goto('/?gallery=kit');
  const comment = page.getByLabel('Comment', { exact: true });
  const valueWithMention = page.getByText(/^Ask <span data-mention.* ok$/);
  await comment.press('End');
  await comment.pressSequentially(' ok');
  await expect(valueWithMention).toBeVisible();

  await comment.press('Home');
  for (let caret = 0; caret < 'Ask Ann'.length; caret += 1) await comment.press('ArrowRight');
  await comment.press('Backspace');
  await expect(comment).toHaveValue('Ask An Example about it ok');
  await expect(valueWithMention).toHaveCount(0);
});

for (const [width, textScale] of [
  [320, 1],
  [390, 2],
] as const) {
  test(`does not cut off text at a width of ${width} points and a text scale of ${textScale}`, async ({
    page,
  }) => {
    await enlargeText(page, textScale);
    await page.setViewportSize({ width, height: 844 });
    await page.goto('/?gallery=kit');
    await page.getByRole('heading', { name: 'AppText' }).waitFor();
    expect(await findCutOffTexts(page)).toEqual([]);
  });
}
