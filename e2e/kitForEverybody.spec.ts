import { expectAccessible } from './accessibility';
import { expect, goBack, test } from './corkel';

// A trace would keep the whole gallery for every step.
test.use({ trace: 'off', contextOptions: { reducedMotion: 'reduce' } });

for (const colorScheme of ['light', 'dark'] as const) {
  test.describe(`in the ${colorScheme} scheme`, () => {
    test.use({ colorScheme });

    for (const locale of ['en', 'ar']) {
      test(`everybody can use the kit, ${locale}`, async ({ page }) => {
        await page.goto(`/?gallery=kit&locale=${locale}`);
        await page.getByRole('heading', { name: 'AppText' }).waitFor();
        await expectAccessible(page);
      });
    }

    test('everybody can use what opens over a screen', async ({ page }) => {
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
