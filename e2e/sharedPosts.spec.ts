import type { Page } from '@playwright/test';
import { board, openVolcanoes, post } from './boardPage';
import { beginPost, body, editPost, reopenPost, storedDrafts, subject } from './composer';
import { beSignedIn, expect, follow, test } from './corkel';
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

test('whoever writes a text goes on where they are while others change it', async ({ page }) => {
  await beSignedIn(page);
  await openVolcanoes(page);
  await editPost(page, 'Shield volcanoes');
  await body(page).click();
  await page.keyboard.press('ControlOrMeta+a');
  await page.keyboard.type('One');
  await expect(button(page, 'Update')).toBeEnabled();
  // Whatever the app says to the editor's page comes a key too late.
  await body(page).evaluate((editor: any) => {
    const { dispatch } = window as any;
    Object.assign(window, {
      dispatch(command: object) {
        editor.editor.insertString(', two');
        dispatch(command);
      },
    });
  });
  await writeAs(page, 'mateo', 'PUT', '/wishes/1002', { body: '<div>Wide</div>', color: 'green' });
  await expect(button(page, 'Green')).toBeVisible();
  await page.keyboard.type(', three');
  await expect(body(page)).toHaveText('One, three');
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

test('a post for a section that was deleted unheard comes to the first one', async ({
  page,
  service,
}) => {
  await beSignedIn(page);
  await follow(page, 'https://corkel.test/ada/field_trip_maritime_museum');
  await board(page).getByRole('button', { name: 'Add post' }).last().click();
  await subject(page).fill('The lighthouse');
  service.control.addFault({ path: '/realtime', drop: 'request' });
  service.realtime.breakConnections();
  await writeAs(page, 'ann_okafor', 'DELETE', '/api/7/wall_sections/503');
  await button(page, 'Publish').click();
  const inSection = (id: number) => withFields({ subject: 'The lighthouse', wall_section_id: id });
  await expect.poll(() => onService(page, 102)).toContainEqual(inSection(503));

  // Each time that it fails, the connection waits longer.
  service.control.clearFaults();
  const patience = { timeout: 60_000 };
  await expect.poll(() => onService(page, 102), patience).toContainEqual(inSection(501));
  await expect(post(page, 'The lighthouse')).toBeVisible();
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

test('a post that came unseen, and was corrected then, is offered to its writer', async ({
  page,
  service,
}) => {
  await beSignedIn(page, 'mateo@corkel.test');
  await openVolcanoes(page);
  await beginPost(page);
  await subject(page).fill('Mount Entna');
  service.control.addFault({ path: '/realtime', drop: 'request' });
  service.realtime.breakConnections();
  await button(page, 'Publish').click();
  const findPost = async () =>
    (await onService(page)).find((one) => one.subject.startsWith('Mount E'));
  await expect.poll(findPost).toBeTruthy();
  await endApp(page);
  service.control.clearFaults();
  const { id } = await findPost();
  await writeAs(page, 'ada', 'PUT', `/wishes/${id}`, { subject: 'Mount Etna' });

  await page.goto('/');
  await openVolcanoes(page);
  await expect(post(page, 'Mount Etna')).toBeVisible();
  await reopenPost(page, 'Mount Entna');
});

test('what somebody writes on a board that is deleted can be copied', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await beSignedIn(page, 'mateo@corkel.test');
  await openVolcanoes(page);
  await beginPost(page);
  await subject(page).fill('Etna');
  await writeAs(page, 'ada', 'DELETE', '/walls/101');
  await button(page, 'Copy').click();
  await expect(page.getByText('Copied to clipboard!')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('Etna');
});
