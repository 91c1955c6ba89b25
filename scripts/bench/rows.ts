/*
 * Opens the gallery of rows and alternates between the two kinds, 12 runs in all. The page itself
 * shows the milliseconds under a label, and this reads them and prints the ratio of the medians.
 */
import { median, reportRatio } from './figures';
import { launchBrowser } from './phonePage';

const coldRuns = 3;
const warmRuns = 9;

/** Compares how fast rows render with the design kit and with React Native's own views. */
export async function reportRows(corkel: string) {
  const browser = await launchBrowser();
  const page = await browser.newPage({ baseURL: corkel });
  await page.goto('/?gallery=rows');

  const times = { Kit: [] as number[], Plain: [] as number[] };
  for (let run = 0; run < coldRuns + warmRuns; run += 1) {
    for (const kind of ['Kit', 'Plain'] as const) {
      await page.getByRole('button', { name: kind }).click();
      const time = await page.getByLabel(`${kind} rows, milliseconds`).textContent();
      // The first 3 runs are a warm-up, so 9 times per kind remain.
      if (run >= coldRuns) times[kind].push(Number(time));
      await page.getByRole('button', { name: 'Clear' }).click();
    }
  }
  await browser.close();
  reportRatio(
    'Rendering 1,000 rows of the kit / plain views',
    median(times.Kit),
    median(times.Plain),
  );
}
