/*
 * Measures the native board screen in one browser page, and prints ratios for opening, realtime
 * messages and scrolling. The first two compare a board of 10,000 posts with one of 100, and the
 * last compares a board with a gallery of plain texts. Opening is timed on the page's clock,
 * whereas messages and scrolling count the main thread's work through the CDP session. The steps
 * share this page, so work left over from one would count in the next unless the page becomes idle
 * in between.
 */
import type { CDPSession, Page } from '@playwright/test';
import { waitForApp, leaveScreen, openScreen, type Service } from '../../e2e/fixtures';
import { store } from '../../e2e/stored';
import { median, reportRatio } from './figures';
import { getBoardName, type BoardSize, boardSizes, createTimesBySize } from './largeBoards';
import { openPhonePage, scroll, waitUntilIdle, getWorkTime, measureScrollWork } from './phonePage';

const rounds = 5;
const screens = 30;
const messages = 60;

/** Reports how much work the native board screen takes, and whether this grows with the number of posts. */
export async function reportNativeBoards(service: Service) {
  const { browser, page, session } = await openPhonePage(service.address);
  await page.goto('/');
  await waitForApp(page);

  const opening = { first: createTimesBySize(), again: createTimesBySize() };
  for (let round = 0; round < rounds; round += 1) {
    for (const size of boardSizes) {
      const name = await storedName(service, size);
      await store(page, 'values', name);
      opening.first[size].push(await openBoard(page, service, size));
      // The second opening may start only when the board's entry is in storage, so this awaits the
      // promise of whenStored.
      await page.evaluate(`whenStored("${name}")`);
      await waitUntilIdle(page, session);
      await leaveScreen(page);
      opening.again[size].push(await openBoard(page, service, size));
      await waitUntilIdle(page, session);
      await leaveScreen(page);
    }
  }
  for (const [when, times] of Object.entries(opening)) {
    reportRatio(`Opening 10,000 posts / 100, ${when}`, median(times[10_000]), median(times[100]));
  }

  const perMessage = createTimesBySize();
  for (const size of boardSizes) {
    await openBoard(page, service, size);
    await waitUntilIdle(page, session);
    // This adds a single value per size, so the median below is that value.
    perMessage[size].push(await timeOfMessages(session, page, service, size));
    await leaveScreen(page);
  }
  reportRatio(
    'A realtime message, 10,000 posts / 100',
    median(perMessage[10_000]),
    median(perMessage[100]),
  );

  await openBoard(page, service, 10_000);
  await waitUntilIdle(page, session);
  const board = await timeOfScrolling(session, page);
  // Loading a new page runs the init script again, which brings back the watch functions.
  await page.goto('/?gallery=cards');
  const bare = await timeOfScrolling(session, page);
  reportRatio('Scrolling a screen of posts / of plain texts', board.time, bare.time);
  console.log(`Frames with a blank area: ${board.blankFrames} / ${bare.blankFrames}`);
  await browser.close();
}

async function findBoard(
  { address }: Service,
  size: BoardSize,
): Promise<{ id: number; name: string }> {
  return (await fetch(`${address}/_/corkel.test/walls/address:ada/${getBoardName(size)}`)).json();
}

const storedName = async (service: Service, size: BoardSize) =>
  `@corkel-rn/surface/native-surface-storage/${(await findBoard(service, size)).id}`;

/** Opens a board, and returns the milliseconds until its first posts are visible. */
async function openBoard(page: Page, service: Service, size: BoardSize): Promise<number> {
  // Look up the id before the clock starts, so that this request isn't counted.
  const { id } = await findBoard(service, size);
  const begin: number = await page.evaluate('performance.now()');
  await openScreen(page, 'SurfaceScreen', { id, namespace: 'ada', name: getBoardName(size) });
  return (await page.evaluate<number>('whenShown("Post 3")')) - begin;
}

async function timeOfMessages(session: CDPSession, page: Page, service: Service, size: BoardSize) {
  const { id: boardId } = await findBoard(service, size);
  const posts = await (
    await fetch(`${service.address}/_/corkel.test/walls/${boardId}/wishes`)
  ).json();
  const begin = await getWorkTime(session);
  for (let index = 0; index < messages; index += 1) {
    const changed = { ...posts[index], subject: `Changed ${index}` };
    service.realtime.announce({ boardId, type: 'edit_wish', payloadFor: () => changed });
    // The pause spreads the 60 messages over 3 seconds. Idle time adds nothing to the result,
    // which counts work.
    await page.waitForTimeout(50);
  }
  // Work that the last messages caused may still be running, and belongs in the sum.
  await waitUntilIdle(page, session);
  return ((await getWorkTime(session)) - begin) / messages;
}

async function timeOfScrolling(session: CDPSession, page: Page) {
  await page.getByText('Post 3', { exact: true }).waitFor();
  await waitUntilIdle(page, session);
  const time = await measureScrollWork(page, session, screens);

  // Count the blank frames in a second scroll, because counting takes time itself.
  await page.evaluate('watchBlankFrames()');
  // The mouse is still where measureScrollWork put it, so this scrolls 30 screens further down.
  await scroll(page, screens);
  const blankFrames = await page.evaluate<number>('blankFrames');
  return { time, blankFrames };
}
