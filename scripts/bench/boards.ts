import type { Page } from '@playwright/test';
import { signInAndWait, openScreen } from '../../e2e/fixtures';
import { galleryBoards } from '../../service/data/sharedBoards';
import { slugOf } from '../../service/data/wallpapers';
import { median, reportRatio } from './figures';
import { launchBrowser } from './phonePage';

/** The first boards also load the screen's code and warm up the service, so their times don't count. */
const warmUps = 3;

/** Compares how long a board takes to show its first post: in the app, and as a web page alone in a browser tab. */
export async function reportBoards(corkel: string) {
  const browser = await launchBrowser();
  const context = await browser.newContext({ baseURL: corkel, locale: 'en-US' });
  const [app, tab] = [await context.newPage(), await context.newPage()];
  await signInAndWait(app);

  const times = { app: [] as number[], tab: [] as number[] };
  for (const { owner, title } of galleryBoards.slice(0, 12)) {
    // Open each board only once, because the app caches the boards that it has shown.
    const path = `${owner}/${slugOf(title)}`;
    await app.bringToFront();
    times.app.push(await timeOpeningInApp(app, path));
    await tab.bringToFront();
    await tab.goto(`/_/corkel.test/${path}`, { waitUntil: 'commit' });
    times.tab.push(await waitForFirstPost(tab));
  }
  await browser.close();
  const [ours, theirs] = [times.app, times.tab].map((all) => median(all.slice(warmUps)));
  reportRatio('Opening a board / its page alone', ours!, theirs!);
}

/** Fetches the record of the board with this path, such as "ada/volcanoes". */
export const fetchBoardRecord = (app: Page, path: string) =>
  app.evaluate(
    async (address) => (await fetch(`/_/corkel.test/walls/address:${address}`)).json(),
    path,
  );

async function timeOpeningInApp(app: Page, path: string) {
  const corkel = await fetchBoardRecord(app, path);
  const start = await app.evaluate(() => performance.now());
  await openScreen(app, 'CorkelScreen', { corkel });
  const time = (await waitForFirstPost(app, corkel.title)) - start;
  await app.evaluate(() => corkelNavigation.goBack());
  return time;
}

declare const corkelNavigation: { goBack: () => void };

/**
 * Waits for a board's first post, and returns the time at which it became visible. If `title` is set, the board is in
 * the app's web view.
 */
async function waitForFirstPost(page: Page, title = ''): Promise<number> {
  const time = await page.waitForFunction(
    (title) => {
      const frames = document.querySelectorAll<HTMLIFrameElement>('[title="corkel.webview"]');
      const frame = [...frames].at(-1)?.contentDocument;
      const shown = title ? frame : document;
      const post = shown?.title.includes(title) && shown.querySelector('article');
      return post && post.getBoundingClientRect().height > 0 && performance.now();
    },
    title,
    { polling: 'raf' },
  );
  return (await time.jsonValue()) as number;
}
