/*
 * Uploads one file of 64 MiB six times in the app and six times with plain requests, in turn, and
 * prints the ratio of the medians. The upload in the app has to come first in a run, because its
 * request for the upload attributes supplies the address and authorization that sendChunks uses
 * again. The app's time comes from the browser's resource timings, and the plain time from the
 * page's clock.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import type { Page } from '@playwright/test';
import { board, sendToApp } from '../../e2e/boardPage';
import { signInAndWait, openScreen } from '../../e2e/fixtures';
import { fetchBoardRecord } from './boards';
import { median, reportRatio } from './figures';
import { launchBrowser } from './phonePage';

/**
 * Keep this a multiple of chunkSize, because sendChunks doesn't shorten the range of the last
 * chunk.
 */
const size = 64 * 1024 * 1024;
const chunkSize = 2 * 1024 * 1024;
const coldRuns = 1;
const warmRuns = 5;

/** Compares uploading a large file in the app with sending the same chunks in plain requests. */
export async function reportUploadSpeed(corkel: string) {
  const folder = mkdtempSync(path.join(tmpdir(), 'corkel-upload-'));
  const file = path.join(folder, 'trip.mp4');
  writeFileSync(file, Buffer.alloc(size, 'a film'));

  const browser = await launchBrowser();
  const page = await browser.newPage({ baseURL: corkel });
  await signInAndWait(page);
  await openScreen(page, 'CorkelScreen', { corkel: await fetchBoardRecord(page, 'ada/volcanoes') });
  await board(page).getByRole('article').first().waitFor();

  // The input never joins the document. It only gives sendChunks a File with the same data.
  const input = await page.evaluateHandle(() =>
    Object.assign(document.createElement('input'), { type: 'file' }),
  );
  await input.setInputFiles(file);

  const times = { uploader: [] as number[], plain: [] as number[] };
  for (let run = 0; run < coldRuns + warmRuns; run += 1) {
    // Start waiting before the upload, or the request could be over before anything listens for
    // it.
    const attributesRequest = page.waitForRequest('**/media/upload_attributes.json?*');
    times.uploader.push(await uploadInApp(page, file));
    const address = (await attributesRequest).url();
    const { authorization } = await (await attributesRequest).allHeaders();
    times.plain.push(await input.evaluate(sendChunks, { address, authorization, chunkSize }));
  }
  await browser.close();
  rmSync(folder, { recursive: true });
  const [ours, theirs] = [times.uploader, times.plain].map((all) => median(all.slice(coldRuns)));
  reportRatio('Uploading 64 MiB / the same chunks alone', ours!, theirs!);
}

/**
 * Uploads a file to the open board. Returns the milliseconds from the first request until the service has the whole
 * file.
 */
async function uploadInApp(page: Page, file: string): Promise<number> {
  // Without this, the entries of the previous run would end the wait below at once.
  await page.evaluate(() => performance.clearResourceTimings());
  const chooser = page.waitForEvent('filechooser');
  await sendToApp(page, 'show_content_picker', {});
  await (await chooser).setFiles(file);
  await page.waitForFunction(() =>
    performance.getEntriesByType('resource').some(({ name }) => name.includes('/media/uploads/')),
  );
  const requests = await page.evaluate(() =>
    performance.getEntriesByType('resource').map(({ name, startTime, duration }) => ({
      name,
      start: startTime,
      end: startTime + duration,
    })),
  );
  const find = (part: string) => requests.findLast(({ name }) => name.includes(part))!;
  return find('/media/uploads/').end - find('/media/upload_attributes.json').start;
}

type ChunkOptions = { address: string; authorization?: string; chunkSize: number };

/** Runs in the page. Starts a new upload session, because the service accepts chunks faster if it already has them. */
async function sendChunks(
  { files }: HTMLInputElement,
  { address, authorization, chunkSize }: ChunkOptions,
): Promise<number> {
  const file = files![0]!;
  const attributes = await fetch(address, { headers: { authorization: authorization! } });
  // Turns the absolute URL into a path on the page's own origin, so that host/a is reached as
  // /_/host/a.
  const sessionUrl = (await attributes.json()).signed_init_url.replace('https://', '/_/');
  const begin = performance.now();
  for (let start = 0; start < file.size; start += chunkSize) {
    // The end of a range is inclusive: the first of the 32 chunks is bytes 0-2097151/67108864.
    const range = `bytes ${start}-${start + chunkSize - 1}/${file.size}`;
    const body = file.slice(start, start + chunkSize);
    // Awaiting the reply keeps the chunks in order, one at a time.
    await fetch(sessionUrl, { method: 'PUT', headers: { 'Content-Range': range }, body });
  }
  return performance.now() - begin;
}
