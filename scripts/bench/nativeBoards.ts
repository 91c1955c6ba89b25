import path from 'node:path';
import { chromium as browserType, type CDPSession, type Page } from '@playwright/test';
import { isAppReady, leaveScreen, openScreen } from '../../e2e/corkel';
import { store } from '../../e2e/stored';
import { plainBoard } from '../../service/data/board_seed';
import type { startService } from '../../service/service';
import { median, report } from './figures';

const rounds = 5;
const defaultScreens = 30;
const messages = 60;
export const phone = { width: 390, height: 844 };

export const sizes = [10_000, 100] as const;
export type Size = (typeof sizes)[number];
export const titleOf = (size: Size) => `Board of ${size}`;

/** One column of text cards each. */
export const largeBoards = sizes.map((size) =>
  plainBoard(
    titleOf(size),
    'grid',
    '📏',
    'Chalk',
    Array.from({ length: size }, (_, index) => [
      'ada',
      `Post ${index}`,
      'One more thing that somebody found out. '.repeat(1 + (index % 3)),
    ]),
  ),
);

type Service = Awaited<ReturnType<typeof startService>>;

/** What a natively drawn board costs, and whether that grows with its posts. */
export async function reportNativeBoards({
  chromium,
  service,
}: {
  chromium?: string;
  service: Service;
}) {
  const browser = await browserType.launch({ executablePath: chromium });
  const page = await browser.newPage({ baseURL: service.address, viewport: phone });
  await page.addInitScript({ path: path.join(__dirname, 'watchBoard.js') });
  await page.goto('/');
  await isAppReady(page);
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');

  const opening = { first: timesBySize(), again: timesBySize() };
  for (let round = 0; round < rounds; round += 1) {
    for (const size of sizes) {
      const name = await storedName(service, size);
      await store(page, 'values', name);
      opening.first[size].push(await openBoard(page, size));
      await page.evaluate(`whenStored("${name}")`);
      await settle(page, session);
      await leaveScreen(page);
      opening.again[size].push(await openBoard(page, size));
      await settle(page, session);
      await leaveScreen(page);
    }
  }
  for (const [when, times] of Object.entries(opening)) {
    report(`Opening 10,000 posts / 100, ${when}`, median(times[10_000]), median(times[100]), 'ms');
  }

  const perMessage = timesBySize();
  for (const size of sizes) {
    await openBoard(page, size);
    await settle(page, session);
    perMessage[size].push(await timeOfMessages(session, page, service, size));
    await leaveScreen(page);
  }
  report('A message among 10,000 posts / 100', perMessage[10_000][0]!, perMessage[100][0]!, 'ms');

  await openBoard(page, 10_000);
  await settle(page, session);
  const board = await timeOfScrolling(session, page);
  await page.goto('/?gallery=cards');
  const bare = await timeOfScrolling(session, page);
  report('Scrolling a screen of posts / of bare texts', board.time, bare.time, 'ms');
  console.log(`Frames with a blank area: ${board.blankFrames} / ${bare.blankFrames}`);
  await browser.close();
}

export const timesBySize = (): Record<Size, number[]> => ({ 10_000: [], 100: [] });

async function findBoard({ address }: Service, size: Size): Promise<{ id: number; name: string }> {
  const name = titleOf(size).toLowerCase().replaceAll(' ', '_');
  return (await fetch(`${address}/_/corkel.test/walls/address:ada/${name}`)).json();
}

const storedName = async (service: Service, size: Size) =>
  `@corkel-rn/surface/native-surface-storage/${(await findBoard(service, size)).id}`;

/** In milliseconds, until the first posts can be read. */
async function openBoard(page: Page, size: Size): Promise<number> {
  const name = titleOf(size).toLowerCase().replaceAll(' ', '_');
  const begin: number = await page.evaluate('performance.now()');
  await openScreen(page, 'SurfaceScreen', { namespace: 'ada', name });
  return (await page.evaluate<number>('whenShown("Post 3")')) - begin;
}

/** What the page's main thread has worked so far, in milliseconds. */
export async function workOf(session: CDPSession): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  return 1000 * metrics.find(({ name }) => name === 'TaskDuration')!.value;
}

/** Waits until the page has nothing left to do. */
export async function settle(page: Page, session: CDPSession) {
  let before: number;
  let after = await workOf(session);
  do {
    before = after;
    await page.waitForTimeout(1200);
    after = await workOf(session);
  } while (after - before > 30);
}

async function timeOfMessages(session: CDPSession, page: Page, service: Service, size: Size) {
  const { id: boardId } = await findBoard(service, size);
  const posts = await (
    await fetch(`${service.address}/_/corkel.test/walls/${boardId}/wishes`)
  ).json();
  const begin = await workOf(session);
  for (let index = 0; index < messages; index += 1) {
    const changed = { ...posts[index], subject: `Changed ${index}` };
    service.realtime.announce({ boardId, type: 'edit_wish', payloadFor: () => changed });
    await page.waitForTimeout(50);
  }
  await settle(page, session);
  return ((await workOf(session)) - begin) / messages;
}

async function timeOfScrolling(session: CDPSession, page: Page) {
  await page.getByText('Post 3', { exact: true }).waitFor();
  await settle(page, session);
  await page.mouse.move(phone.width / 2, phone.height / 2);
  const begin = await workOf(session);
  await scroll(page);
  const time = ((await workOf(session)) - begin) / defaultScreens;

  // Looking costs time itself, and has a run of its own.
  await page.evaluate('watchBlankFrames()');
  await scroll(page);
  const blankFrames = await page.evaluate<number>('blankFrames');
  return { time, blankFrames };
}

export async function scroll(page: Page, screens = defaultScreens) {
  const steps = 8;
  for (let step = 0; step < screens * steps; step += 1) {
    await page.mouse.wheel(0, phone.height / steps);
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
}
