import type { Page } from '@playwright/test';
import { board, openVolcanoes, post } from './boardPage';
import {
  openNewPost,
  postBodyField,
  editPost,
  reopenPost,
  storedDrafts,
  subject,
} from './composer';
import { signInAndWait, expect, followLink, test } from './fixtures';
import { requestAs } from './requestAs';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

/** The posts of a board as the service has saved them. */
const fetchPosts = (page: Page, boardId = 101): Promise<any[]> =>
  requestAs(page, 'ada', 'GET', `/walls/${boardId}/wishes`);

const withFields = (fields: object) => expect.objectContaining({ ...fields });

/** Kills the app without warning, as Android does. */
const killApp = (page: Page) => page.goto('about:blank');

const getStoredPosts = async (page: Page) => Object.values((await storedDrafts(page))?.posts ?? {});

test('keeps the changes of other users when the user saves a restored edit', async ({
  page,
  service,
}) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  await editPost(page, 'Shield volcanoes');
  await subject(page).fill('Flat volcanoes');
  const storedEdit = withFields({ changes: { subject: 'Flat volcanoes' } });
  await expect.poll(() => getStoredPosts(page)).toEqual([storedEdit]);
  await killApp(page);
  const changes = { body: '<div>Wide and flat</div>', color: 'green' };
  await requestAs(page, 'mateo', 'PUT', '/wishes/1002', changes);

  // Delay the posts so that the user saves the edit before they have loaded.
  service.control.addFault({ path: '/api/7/wishes', delay: 3000 });
  await page.goto('/');
  await openVolcanoes(page);
  await reopenPost(page, 'Flat volcanoes');
  await button(page, 'Update').click();
  const expected = withFields({ id: 1002, subject: 'Flat volcanoes', ...changes });
  await expect.poll(() => fetchPosts(page)).toContainEqual(expected);
});

test('keeps the caret in place when another user edits the post', async ({ page }) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  await editPost(page, 'Shield volcanoes');
  await postBodyField(page).click();
  await page.keyboard.press('ControlOrMeta+a');
  await page.keyboard.type('One');
  await expect(button(page, 'Update')).toBeEnabled();
  // Types some text just before each command from the app runs, as if the command arrived one key press too late.
  await postBodyField(page).evaluate((editor: any) => {
    const { dispatch } = window as any;
    Object.assign(window, {
      dispatch(command: object) {
        editor.editor.insertString(', two');
        dispatch(command);
      },
    });
  });
  await requestAs(page, 'mateo', 'PUT', '/wishes/1002', {
    body: '<div>Wide</div>',
    color: 'green',
  });
  await expect(button(page, 'Green')).toBeVisible();
  await page.keyboard.type(', three');
  await expect(postBodyField(page)).toHaveText('One, three');
});

test('keeps a post approved if it was approved while the user was editing it', async ({ page }) => {
  await requestAs(page, 'ada', 'PUT', '/wishes/1002', { published: false });
  await signInAndWait(page);
  await openVolcanoes(page);
  await editPost(page, 'Shield volcanoes');
  await requestAs(page, 'ada', 'PUT', '/wishes/1002', { published: true });
  await subject(page).fill('Flat volcanoes');
  await button(page, 'Update').click();
  const expected = withFields({ id: 1002, subject: 'Flat volcanoes', published: true });
  await expect.poll(() => fetchPosts(page)).toContainEqual(expected);
});

test('moves a new post to the first section if its own was deleted while the connection was lost', async ({
  page,
  service,
}) => {
  await signInAndWait(page);
  await followLink(page, 'https://corkel.test/ada/field_trip_maritime_museum');
  await board(page).getByRole('button', { name: 'Add post' }).last().click();
  await subject(page).fill('The lighthouse');
  service.control.addFault({ path: '/realtime', drop: 'request' });
  // Also drop the page's requests for the board's state, because the response would no longer contain the section.
  service.control.addFault({ path: '/api/1/walls/102/page_state', drop: 'request' });
  service.realtime.breakConnections();
  await requestAs(page, 'ann_okafor', 'DELETE', '/api/7/wall_sections/503');
  await button(page, 'Publish').click();
  const inSection = (id: number) => withFields({ subject: 'The lighthouse', wall_section_id: id });
  await expect.poll(() => fetchPosts(page, 102)).toContainEqual(inSection(503));

  // Allow more time, because the app waits longer after each failed connection.
  service.control.clearFaults();
  const longTimeout = { timeout: 60_000 };
  await expect.poll(() => fetchPosts(page, 102), longTimeout).toContainEqual(inSection(501));
  await expect(post(page, 'The lighthouse')).toBeVisible();
});

test('leaves a post on its new board when it is moved while the user edits it', async ({
  page,
}) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  await editPost(page, 'Shield volcanoes');
  await subject(page).fill('Flat volcanoes');
  await requestAs(page, 'ada', 'PUT', '/api/5/wishes/1002/transfer', { wall_id: 102 });
  await expect(post(page, 'Shield volcanoes')).toHaveCount(0);
  await button(page, 'Update').click();
  await expect(page.getByText('This post has been deleted.')).toBeVisible();
  await expect(subject(page)).toHaveValue('Flat volcanoes');
  const moved = withFields({ subject: 'Shield volcanoes', wall_section_id: 501 });
  expect(await fetchPosts(page, 102)).toContainEqual(moved);
});

test('restores the draft of a new post if another user edits the post before the app knows that it was saved', async ({
  page,
  service,
}) => {
  await signInAndWait(page, 'mateo@corkel.test');
  await openVolcanoes(page);
  await openNewPost(page);
  await subject(page).fill('Mount Entna');
  service.control.addFault({ path: '/realtime', drop: 'request' });
  service.realtime.breakConnections();
  await button(page, 'Publish').click();
  const findPost = async () =>
    (await fetchPosts(page)).find((one) => one.subject.startsWith('Mount E'));
  await expect.poll(findPost).toBeTruthy();
  await killApp(page);
  service.control.clearFaults();
  const { id } = await findPost();
  await requestAs(page, 'ada', 'PUT', `/wishes/${id}`, { subject: 'Mount Etna' });

  await page.goto('/');
  await openVolcanoes(page);
  await expect(post(page, 'Mount Etna')).toBeVisible();
  await reopenPost(page, 'Mount Entna');
});

test('offers to copy an unsent post when its board is deleted', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await signInAndWait(page, 'mateo@corkel.test');
  await openVolcanoes(page);
  await openNewPost(page);
  await subject(page).fill('Etna');
  await requestAs(page, 'ada', 'DELETE', '/walls/101');
  await button(page, 'Copy').click();
  await expect(page.getByText('Copied to clipboard!')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('Etna');
});
