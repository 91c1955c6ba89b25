import path from 'node:path';
import { chromium as browserType } from '@playwright/test';
import { follow, isAppReady, leaveScreen } from '../../e2e/corkel';
import { median, report } from './figures';
import { phone, scroll, settle, sizes, timesBySize, titleOf, workOf } from './nativeBoards';

const rounds = 3;
/** The smaller board has no more. */
const screens = 8;

/** Whether the news of a board takes longer the more posts it has. */
export async function reportActivity({ chromium, corkel }: { chromium?: string; corkel: string }) {
  const browser = await browserType.launch({ executablePath: chromium });
  const page = await browser.newPage({ baseURL: corkel, viewport: phone });
  await page.addInitScript({ path: path.join(__dirname, 'watchBoard.js') });
  await page.goto('/');
  await isAppReady(page);
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');

  const opening = timesBySize();
  const scrolling = timesBySize();
  for (const size of sizes) {
    const name = titleOf(size).toLowerCase().replaceAll(' ', '_');
    await follow(page, `https://corkel.test/ada/${name}`);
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

      await page.mouse.move(phone.width / 2, phone.height / 2);
      const before = await workOf(session);
      await scroll(page, screens);
      scrolling[size].push(((await workOf(session)) - before) / screens);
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
