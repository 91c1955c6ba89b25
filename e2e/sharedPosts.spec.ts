import type { Page } from '@playwright/test';
import { openVolcanoes, post } from './boardPage';
import { editPost, reopenPost, storedDrafts, subject } from './composer';
import { beSignedIn, expect, test } from './corkel';
import { writeAs } from './writeAs';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

/** The posts of a board as the service has them. */
const onService = (page: Page, boardId = 101): Promise<any[]> =>
  writeAs(page, 'ada', 'GET', `/walls/${boardId}/wishes`);

const withFields = (fields: object) => expect.objectContaining({ ...fields });

/** As Android does it, without a word. */
const endApp = (page: Page) => page.goto('about:blank');

const keptPosts = async (page: Page) => Object.values((await storedDrafts(page))?.posts ?? {});

test('an edit that waited on the device undoes nothing that others did meanwhile', async ({
  page,
  service,
}) => {
  await beSignedIn(page);
  await openVolcanoes(page);
  await editPost(page, 'Shield volcanoes');
  await subject(page).fill('Flat volcanoes');
  const kept = withFields({ changes: { subject: 'Flat volcanoes' } });
  await expect.poll(() => keptPosts(page)).toEqual([kept]);
  await endApp(page);
  const changes = { body: '<div>Wide and flat</div>', color: 'green' };
  await writeAs(page, 'mateo', 'PUT', '/wishes/1002', changes);

  // The writer is faster than the service.
  service.control.addFault({ path: '/api/7/wishes', delay: 3000 });
  await page.goto('/');
  await openVolcanoes(page);
  await reopenPost(page, 'Flat volcanoes');
  await button(page, 'Update').click();
  const expected = withFields({ id: 1002, subject: 'Flat volcanoes', ...changes });
  await expect.poll(() => onService(page)).toContainEqual(expected);
});

test('a post that is approved while somebody edits it stays approved', async ({ page }) => {
  await writeAs(page, 'ada', 'PUT', '/wishes/1002', { published: false });
  await beSignedIn(page);
  await openVolcanoes(page);
  await editPost(page, 'Shield volcanoes');
  await writeAs(page, 'ada', 'PUT', '/wishes/1002', { published: true });
  await subject(page).fill('Flat volcanoes');
  await button(page, 'Update').click();
  const expected = withFields({ id: 1002, subject: 'Flat volcanoes', published: true });
  await expect.poll(() => onService(page)).toContainEqual(expected);
});

test('a post that is moved to another board while somebody edits it stays there', async ({
  page,
}) => {
  await beSignedIn(page);
  await openVolcanoes(page);
  await editPost(page, 'Shield volcanoes');
  await subject(page).fill('Flat volcanoes');
  await writeAs(page, 'ada', 'PUT', '/api/5/wishes/1002/transfer', { wall_id: 102 });
  await expect(post(page, 'Shield volcanoes')).toHaveCount(0);
  await button(page, 'Update').click();
  await expect(page.getByText('This post has been deleted.')).toBeVisible();
  await expect(subject(page)).toHaveValue('Flat volcanoes');
  const moved = withFields({ subject: 'Shield volcanoes', wall_section_id: 501 });
  expect(await onService(page, 102)).toContainEqual(moved);
});
