import { expect, test } from './corkel';

const overlays = [
  ['VerticalDrawer', 'Add to folder'],
  ['fromEnd', 'Line 8'],
  ['Below', 'Sort by'],
] as const;

// A window that stays behind unseen would block the whole app.
test('whatever opens over a screen closes with the back button, and opens again', async ({
  page,
}) => {
  await page.goto('/?gallery=kit');
  for (const [button, text] of [...overlays, ...overlays]) {
    await page.getByRole('button', { name: button, exact: true }).click();
    await expect(page.getByText(text, { exact: true })).toBeInViewport();
    await expect(page.getByRole('dialog')).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
});
