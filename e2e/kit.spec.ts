import { expect, test } from './corkel';

test('pictures are asked for once, in the size at which they are drawn', async ({ page, log }) => {
  await page.goto('/?gallery=kit');
  await page.getByRole('button', { name: 'Error', exact: true }).click();
  const warningSign = page.getByRole('alert').locator('img');
  await expect(warningSign).toHaveJSProperty('naturalWidth', 64);
  await expect(warningSign).toHaveJSProperty('width', 64);

  const asked = log
    .all('/1/image')
    .filter(({ query }) => query.url?.endsWith('/icons/png/26a0.png'));
  expect(asked.map(({ query }) => query.t)).toEqual(['c_thumb,dpr_1,h_64,w_64']);
});

test('a person is mentioned where the name is being typed', async ({ page }) => {
  await page.goto('/?gallery=kit');
  const comment = page.getByLabel('Comment', { exact: true });
  await comment.fill('a < b, @an!');
  await comment.press('ArrowLeft');
  await page.getByRole('button', { name: 'Mention Ann for "an"' }).click();
  await expect(comment).toHaveValue('a < b, Ann Example!');
  await comment.pressSequentially(' ok');
  await expect(comment).toHaveValue('a < b, Ann Example ok!');
});
