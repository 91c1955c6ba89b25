import { signInAndWait, followLink, leaveScreen } from '../../e2e/fixtures';
import { median, reportRatio } from './figures';
import { getBoardName, boardSizes, createTimesBySize } from './largeBoards';
import { openPhonePage, waitUntilIdle } from './phonePage';

const rounds = 8;

/**
 * Reports whether a settings change takes longer to reach the board's page when the board has more posts. Doesn't
 * include the time until the page shows the change, because the page belongs to the service.
 */
export async function reportSettings(corkel: string) {
  const { browser, page, session } = await openPhonePage(corkel);
  await signInAndWait(page);

  const taps = createTimesBySize();
  for (const size of boardSizes) {
    await followLink(page, `https://corkel.test/ada/${getBoardName(size)}`);
    await page.getByTestId('settings.button').click({ timeout: 120_000 });
    for (let round = 0; round < rounds; round += 1) {
      const scheme = round % 2 === 0 ? 'Dark' : 'Light';
      const button = page.getByRole('button', { name: scheme, exact: true });
      await waitUntilIdle(page, session);
      taps[size].push(
        await button.evaluate((element: HTMLElement) => {
          const view = document.querySelector<HTMLIFrameElement>('[title="corkel.webview"]')!;
          const { corkelPageLog: log } = view.contentWindow!;
          const begin = performance.now();
          return new Promise<number>((resolve) => {
            // Stop measuring when the page logs the message, which it does before it renders the change.
            log.push = (...entries) => {
              resolve(performance.now() - begin);
              return Array.prototype.push.apply(log, entries);
            };
            element.click();
          });
        }),
      );
    }
    await page.getByRole('button', { name: 'Close' }).click();
    await leaveScreen(page);
  }
  await browser.close();
  reportRatio('A tap in settings, 10,000 posts / 100', median(taps[10_000]), median(taps[100]));
}
