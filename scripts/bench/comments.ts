import path from 'node:path';
import type { Page } from '@playwright/test';
import { board } from '../../e2e/boardPage';
import { followLink, signInAndWait } from '../../e2e/fixtures';
import { createBoardSeed } from '../../service/data/boardSeed';
import { student } from '../../service/data/users';
import { slugOf } from '../../service/data/wallpapers';
import { median, reportRatio } from './figures';
import { openPhonePage, waitUntilIdle } from './phonePage';

const rounds = 5;
const posts = 300;
const contributorCounts = [300, 10] as const;
const titleOf = (contributorCount: number) => `Board by ${contributorCount}`;

export const contributors = Array.from({ length: Math.max(...contributorCounts) }, (_, index) =>
  student({ id: 1000 + index, name: `Student ${index}`, username: `student_${index}` }),
);

/** These boards have the same number of posts, written by many or by few users. */
export const boardsWithContributors = contributorCounts.map((count) =>
  createBoardSeed(
    titleOf(count),
    'grid',
    '💬',
    'Chalk',
    Array.from({ length: posts }, (_, index) => [
      contributors[index % count]!.username,
      `Post ${index}`,
      '',
    ]),
  ),
);

/** Reports whether a comment reaches the service later if many users have contributed to the board. */
export async function reportComments(corkel: string) {
  const { browser, page, session } = await openPhonePage(corkel);
  await signInAndWait(page);
  // Wait until the app has stored the sign-in, because each measurement restarts it.
  await waitUntilIdle(page, session);
  await page.addInitScript({ path: path.join(__dirname, 'slowConnection.js') });

  const times = { 300: [] as number[], 10: [] as number[] };
  for (let round = 0; round < rounds; round += 1) {
    for (const count of contributorCounts) times[count].push(await timeFirstComment(page, count));
  }
  await browser.close();
  reportRatio('A first comment, 300 contributors / 10', median(times[300]), median(times[10]));
}

/**
 * Opens a board, and comments on a post without waiting for the contributors. Returns the milliseconds until the
 * service receives the comment.
 */
async function timeFirstComment(page: Page, contributorCount: number): Promise<number> {
  // Restart the app, because it caches boards and could still be sending requests for the previous one.
  await page.goto('/');
  await page.getByText('Volcanoes').first().waitFor();

  const begin = performance.now();
  await followLink(page, `https://corkel.test/ada/${slugOf(titleOf(contributorCount))}`);
  await board(page).getByText('Post 3', { exact: true }).click();
  await page.getByRole('button', { name: 'Comments' }).click();
  await page.getByRole('textbox', { name: 'Add comment' }).fill('Well done!');
  const comment = page.waitForRequest(
    (request) => request.method() === 'POST' && request.url().endsWith('/comments'),
    { timeout: 120_000 },
  );
  await page.getByRole('button', { name: 'Submit' }).click();
  await comment;
  return performance.now() - begin;
}
