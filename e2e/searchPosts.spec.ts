import type { Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { board, getReceivedMessages, openVolcanoes } from './boardPage';
import { signInAndWait, currentScreen, expect, goBack, test } from './fixtures';
import { requestAs } from './requestAs';

const field = (page: Page) => page.getByPlaceholder('Search posts');
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const option = (page: Page, name: string) => page.getByTestId(`filter-option-${name}`);
const articles = (page: Page) => board(page).getByRole('article');

const opener = (page: Page) =>
  page
    .getByTestId('search-posts-button')
    .or(page.getByRole('button', { name: /^(Search and filter|Current search query)/ }));

async function openSearch(page: Page) {
  await opener(page).click();
  await expect(field(page)).toBeFocused();
}

/** The search terms that the app has sent to the board's page. */
const terms = async (page: Page) =>
  (await getReceivedMessages(page)).flatMap(({ data }) => {
    const { message_type, payload } = data as { message_type?: string; payload?: any };
    return message_type === 'update_search_term' ? [payload.searchTerm] : [];
  });

test.beforeEach(async ({ page }) => {
  await signInAndWait(page);
  await openVolcanoes(page);
});

test('finds posts by a word, and filters them by author', async ({ page, viewport }) => {
  await openSearch(page);
  await field(page).fill('vulcano');
  await button(page, 'Clear text').click();
  await expect(field(page)).toBeFocused();
  await field(page).pressSequentially('volcano ');
  await expect(articles(page)).toHaveCount(2);
  expect((await terms(page)).at(-1)).toBe('volcano');

  await button(page, 'Filter').click();
  if (viewport!.width < 600) await expect(page.getByText('2 posts')).toBeVisible();
  for (const name of ['Status', 'Color', 'Author']) {
    await expect(page.getByRole('heading', { name, exact: true })).toBeVisible();
  }
  // The colours have the same names as in the composer.
  await expect(option(page, 'Yellow')).toBeVisible();
  await expect(option(page, 'White')).toBeVisible();
  await expect(option(page, 'Ada Lindqvist')).toHaveText(/Ada Lindqvist \(You\)/);
  await expectAccessible(page);
  await option(page, 'Mateo Ruiz').click();
  await expect(articles(page)).toHaveCount(1);
  await expect(button(page, 'Reset section')).toBeVisible();

  // No post contains this word, so the app offers to reset the search.
  await field(page).fill('pumice');
  await expect(articles(page)).toHaveCount(0);
  await goBack(page);
  await expect(page.getByText('No results found')).toBeVisible();
  expect(await currentScreen(page)).toBe('CorkelScreen');
  await button(page, 'Reset all').last().click();
  await expect(articles(page)).toHaveCount(6);
  await expect(page.getByText('No results found')).toBeHidden();
});

test("keeps the search when the board's page reloads", async ({ page }) => {
  await openSearch(page);
  await field(page).fill('volcano');
  await field(page).press('Enter');
  await expect(articles(page)).toHaveCount(2);
  const isOld = () => board(page).locator('body.old').count();
  await board(page)
    .locator('body')
    .evaluate((body) => {
      body.classList.add('old');
      location.reload();
    });
  await expect.poll(isOld).toBe(0);
  await expect(articles(page)).toHaveCount(2);
  await expect.poll(() => terms(page)).toContain('volcano');
});

test('removes an author from the filters when their last post is deleted', async ({ page }) => {
  await openSearch(page);
  await button(page, 'Filter').click();
  await option(page, 'Jonas Weber').click();
  await expect(articles(page)).toHaveCount(1);
  const { data } = await requestAs(page, 'ada', 'GET', '/api/7/wishes?wallId=101');
  const own = data.find(({ attributes }: any) => attributes.subject === 'Our baking soda volcano');
  await requestAs(page, 'ada', 'DELETE', `/wishes/${own.attributes.id}`);

  await expect(page.getByText('Jonas Weber no longer has posts on this corkel')).toBeVisible();
  await expect(articles(page)).toHaveCount(5);
  await expect(option(page, 'Jonas Weber')).toHaveCount(0);
});

test('keeps the search when a tablet is rotated', async ({ page, viewport }) => {
  test.skip(viewport!.width < 600, 'A phone shows the same form in both orientations');
  await openSearch(page);
  await field(page).fill('volcano');
  const { x, width } = (await page.getByTestId('search-popover').boundingBox())!;
  expect([width, viewport!.width - x - width]).toEqual([256, 88]);

  await page.setViewportSize({ width: 820, height: 1180 });
  await expect(button(page, 'Done')).toBeInViewport();
  await expect(field(page)).toHaveValue('volcano');
  await page.setViewportSize(viewport!);
  await expect(page.getByTestId('search-popover')).toBeVisible();
  await expect(field(page)).toHaveValue('volcano');
  await goBack(page);
  await expect(field(page)).toBeHidden();
  await expect(articles(page)).toHaveCount(2);
});
