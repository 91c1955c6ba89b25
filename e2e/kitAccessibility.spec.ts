import { expectAccessible } from './accessibility';
import { expect, goBack, test } from './fixtures';

// No trace, because it would store the whole gallery for every step.
test.use({ trace: 'off', contextOptions: { reducedMotion: 'reduce' } });

for (const colorScheme of ['light', 'dark'] as const) {
  test.describe(`the design kit in the ${colorScheme} colour scheme`, () => {
    test.use({ colorScheme });

    for (const locale of ['en', 'ar']) {
      test(`is accessible in the language "${locale}"`, async ({ page }) => {
        await page.goto(`/?gallery=kit&locale=${locale}`);
        await page.getByRole('heading', { name: 'AppText' }).waitFor();
        await expectAccessible(page);
      });
    }

    test('has accessible dialogs and drawers', async ({ page }) => {
      await page.goto('/?gallery=kit');
      for (const name of ['Prompt', 'SchedulePostDialog', 'VerticalDrawer', 'fromEnd']) {
        await page.getByRole('button', { name, exact: true }).click();
        await page.getByRole('dialog').waitFor();
        await expectAccessible(page);
        await goBack(page);
        await expect(page.getByRole('dialog')).toHaveCount(0);
      }
    });
  });
}
