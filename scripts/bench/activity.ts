import { followLink, waitForApp, leaveScreen } from '../../e2e/fixtures';
import { median, reportRatio } from './figures';
import { getBoardName, boardSizes, createTimesBySize } from './largeBoards';
import { openPhonePage, waitUntilIdle, measureScrollWork } from './phonePage';

const rounds = 3;
/** The number of screens to scroll. The activity panel of the smaller board isn't longer than this. */
const screens = 8;

/** Reports whether the activity panel gets slower when a board has more posts. */
export async function reportActivity(corkel: string) {
  const { browser, page, session } = await openPhonePage(corkel);
  await page.goto('/');
  await waitForApp(page);

  const opening = createTimesBySize();
  const scrolling = createTimesBySize();
  for (const size of boardSizes) {
    await followLink(page, `https://corkel.test/ada/${getBoardName(size)}`);
    const opener = page.getByRole('menuitem', { name: 'Activity' });
    await opener.waitFor({ timeout: 120_000 });
    await waitUntilIdle(page, session);
    // Hide the board's web page below the panel, or the figures would include the time for painting its 10,000 cards.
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
      await waitUntilIdle(page, session);

      scrolling[size].push(await measureScrollWork(page, session, screens));
      await page.getByRole('button', { name: 'Close' }).click();
      await waitUntilIdle(page, session);
    }
    await leaveScreen(page);
  }
  await browser.close();

  for (const [what, times] of Object.entries({
    Opening: opening,
    Scrolling: scrolling,
  })) {
    const title = `${what} the activity panel, 10,000 posts / 100`;
    reportRatio(title, median(times[10_000]), median(times[100]));
  }
}
