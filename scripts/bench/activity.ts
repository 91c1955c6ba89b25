import { follow, isAppReady, leaveScreen } from '../../e2e/corkel';
import { median, report } from './figures';
import { nameOf, sizes, timesBySize } from './largeBoards';
import { openPhonePage, settle, workOfScrolling } from './phonePage';

const rounds = 3;
/** The smaller board has no more. */
const screens = 8;

/** Whether the news of a board takes longer the more posts it has. */
export async function reportActivity({ chromium, corkel }: { chromium?: string; corkel: string }) {
  const { browser, page, session } = await openPhonePage(corkel, chromium);
  await page.goto('/');
  await isAppReady(page);

  const opening = timesBySize();
  const scrolling = timesBySize();
  for (const size of sizes) {
    await follow(page, `https://corkel.test/ada/${nameOf(size)}`);
    const opener = page.getByRole('menuitem', { name: 'Activity' });
    await opener.waitFor({ timeout: 120_000 });
    await settle(page, session);
    // The page beneath is the service's, and to paint its 10,000 cards takes time, too.
    await page
      .locator('[title="corkel.webview"]')
      .evaluate((view) => (view.style.display = 'none'));
    for (let round = 0; round < rounds; round += 1) {
      await opener.evaluate((button) =>
        button.addEventListener('click', () => performance.mark('opened'), { once: true }),
      );
      await opener.click();
      const shown = await page.evaluate<number>('whenShown("added a post")');
      const begin = await page.evaluate<number>(
        'performance.getEntriesByName("opened").at(-1).startTime',
      );
      opening[size].push(shown - begin);
      await settle(page, session);

      scrolling[size].push(await workOfScrolling(page, session, screens));
      await page.getByRole('button', { name: 'Close' }).click();
      await settle(page, session);
    }
    await leaveScreen(page);
  }
  await browser.close();

  for (const [what, times] of Object.entries({
    Opening: opening,
    'Scrolling a screen': scrolling,
  })) {
    const title = `${what} of news, 10,000 posts / 100`;
    report(title, median(times[10_000]), median(times[100]), 'ms');
  }
}
