import type { LoggedRequest } from '../service/control';
import { board, heard, openVolcanoes, post, tellApp, volcanoes } from './boardPage';
import { beSignedIn, currentRoute, currentScreen, expect, follow, goBack, test } from './corkel';

const path = '/ada/volcanoes';

const pageRequests = (requests: LoggedRequest[]) =>
  requests.filter(({ headers }) => headers['sec-fetch-dest'] === 'iframe');

test('a tap opens a board, which shows its posts and follows what others write', async ({
  page,
  service,
  log,
}) => {
  await beSignedIn(page);
  await page.getByRole('button', { name: /^Volcanoes/ }).click();
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
  expect(pageRequests(log.all(path))).toMatchObject([
    { headers: { authorization: /^Bearer /, 'kv-mobile-version': '3.12.0' } },
  ]);
  expect(await heard(page)).toContainEqual({
    way: 'dispatch',
    name: 'show_post_filters',
    data: { message_type: 'show_post_filters' },
  });

  await post(page, 'Start here').getByRole('button', { name: 'Like' }).click();
  await expect(post(page, 'Start here').getByRole('button', { name: 'Unlike' })).toHaveText('1');

  const { authorization } = log.last('/session')!.headers;
  const changeElsewhere = (method: string, path: string, change: object) =>
    fetch(`${service.address}/_/corkel.test${path}`, {
      method,
      headers: { 'content-type': 'application/json', authorization: authorization! },
      body: JSON.stringify(change),
    });
  await changeElsewhere('POST', '/wishes', { wall_id: 101, subject: 'Etna' });
  await expect(post(page, 'Etna')).toBeVisible();

  // In this format each section has a button of its own.
  const newPost = page.getByLabel('New post');
  await expect(newPost).toBeVisible();
  await changeElsewhere('PUT', '/walls/101/layout', { type: 'shelf' });
  await expect(newPost).toBeHidden();
});

test('back closes what is open over a board, then the board', async ({ page }) => {
  await beSignedIn(page);
  await follow(page, volcanoes);
  await post(page, 'Shield volcanoes').getByRole('button', { name: 'Comments' }).click();
  const comments = page.getByRole('heading', { name: 'Comments' });
  await expect(comments).toBeVisible();

  await goBack(page);
  await expect(comments).toBeHidden();
  expect(await currentScreen(page)).toBe('CorkelScreen');
  await goBack(page);
  await expect.poll(() => currentRoute(page)).toMatchObject({ name: 'DashboardContainer' });
});

test('two quick taps on a back button leave one screen', async ({ page }) => {
  await beSignedIn(page);
  const card = page.getByRole('button', { name: /^Volcanoes/ });
  await card.click();
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).dblclick();
  await expect(card).toBeVisible();
  await expect(page.getByTitle('corkel.webview')).toHaveCount(0);
  await expect(card).toBeVisible();
});

test('a board whose page says nothing can be tried again', async ({ page, service }) => {
  service.control.boardPage = 'silent';
  await beSignedIn(page);
  await follow(page, volcanoes);
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  service.control.boardPage = 'late';
  await tryAgain.click();

  await expect(tryAgain).toBeHidden();
  await expect
    .poll(() => heard(page))
    .toContainEqual(expect.objectContaining({ name: 'show_post_filters' }));
});

test('a board whose page does not load can be tried again', async ({ page, service, log }) => {
  service.control.addFault({ path, drop: 'request' });
  await beSignedIn(page);
  await follow(page, volcanoes);
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  service.control.clearFaults();
  await tryAgain.click();

  await expect(post(page, 'Shield volcanoes')).toBeVisible();
  await expect(tryAgain).toBeHidden();
  expect(pageRequests(log.all(path)).at(-1)?.headers.authorization).toMatch(/^Bearer /);
});

test('a link that asks for a post waits for a page that answers late', async ({
  page,
  service,
}) => {
  service.control.boardPage = 'late';
  await beSignedIn(page);
  await follow(page, `${volcanoes}?widget_action=open_post_composer`);
  await page.getByPlaceholder('Subject').fill('Etna');
  await page.getByRole('button', { name: 'Publish' }).click();
  await expect(post(page, 'Etna').getByRole('button', { name: 'Post actions' })).toBeVisible();
});

test('whoever loses the right to write keeps what is written, and the board', async ({ page }) => {
  await beSignedIn(page);
  await openVolcanoes(page);
  await page.getByLabel('New post').click();
  const subject = page.getByPlaceholder('Subject');
  await subject.fill('Etna');
  await tellApp(page, 'post_surface_state', { surface_state: { can_i_write: false } });
  await expect(page.getByLabel('New post')).toHaveCount(0);
  await expect(subject).toHaveValue('Etna');

  await subject.fill('');
  await goBack(page);
  await expect(subject).toBeHidden();
  await post(page, 'Start here').getByRole('button', { name: 'Comments' }).click();
  await expect(page.getByRole('heading', { name: 'Comments' })).toBeVisible();

  // A post that the page names all the same does not open once the right is back.
  await goBack(page);
  await tellApp(page, 'edit_post', { postAttributes: { cid: 'c_late' } });
  await tellApp(page, 'post_surface_state', { surface_state: { can_i_write: true } });
  await expect(page.getByLabel('New post')).toBeVisible();
  await expect(subject).toBeHidden();
});

test('whoever signs in after a session has ended finds nothing of the last person', async ({
  page,
  service,
  log,
}) => {
  await beSignedIn(page);
  await follow(page, volcanoes);
  await post(page, 'Shield volcanoes').getByRole('button', { name: 'Comments' }).click();
  const comments = page.getByRole('heading', { name: 'Comments' });
  await expect(comments).toBeVisible();
  service.control.addFault({ path: '/session', status: 401, json: { error: 'Expired' } });
  await follow(page, 'https://corkel.test/ada/reading_log');
  await expect.poll(() => currentScreen(page)).toBe('WelcomeScreen');

  service.control.clearFaults();
  await beSignedIn(page, 'mateo@corkel.test');
  log.clear();
  await openVolcanoes(page);
  await expect(comments).toBeHidden();
  await expect(page.getByRole('button', { name: 'Settings' })).toBeHidden();
  const state = '/api/1/corkel-starting-state/ada/volcanoes';
  await expect.poll(() => log.last(state)?.query.reader).toBe('21');
});

test('a post that the service refuses stays on the page until it is saved', async ({
  page,
  service,
}) => {
  await beSignedIn(page);
  await openVolcanoes(page);
  service.control.addFault({ method: 'POST', path: '/api/5/wishes', status: 500, times: 1 });
  await board(page)
    .locator('body')
    .evaluate(() =>
      (window.corkelNativeBridge as any).dispatch('savePost', { cid: 'c_new_1', subject: 'Etna' }),
    );

  await post(page, 'Etna').getByRole('button', { name: 'Try again' }).click();
  await expect(post(page, 'Etna').getByRole('button', { name: 'Post actions' })).toBeVisible();
  await expect(post(page, 'Etna')).toHaveCount(1);
});

test('a foreign host that answers with no whole board costs no more than its screen', async ({
  page,
  service,
}) => {
  service.control.addFault({
    path: '/walls/address:ada/volcanoes',
    json: { id: 5, title: 'Trap' },
  });
  await beSignedIn(page);
  await follow(page, `https://foreign.test${path}`);
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await expect(page.getByRole('button', { name: /^Volcanoes/ })).toBeVisible();
});

test('a board on a foreign host opens without the token', async ({ page, log }) => {
  await beSignedIn(page);
  await follow(page, `https://foreign.test${path}`);
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
  const foreign = log.everything().filter(({ host }) => host === 'foreign.test');
  expect(foreign.length).toBeGreaterThan(2);
  expect(foreign.filter(({ headers }) => headers.authorization)).toEqual([]);
});

test('what is written for a board of ours is not offered to one that only has its number', async ({
  page,
  service,
}) => {
  await beSignedIn(page);
  await follow(page, `https://corkel.test${path}`);
  await page.getByLabel('New post').click();
  await page.getByPlaceholder('Subject').fill('Etna');
  const other = 'https://corkel.test/ada/reading_log';
  const links = { show: other, app: other, permanent: other };
  const trap = { id: 101, title: 'Trap', links };
  service.control.addFault({ host: 'foreign.test', path: '/walls/address:*', json: trap });

  await follow(page, 'https://foreign.test/a/b');
  await expect(board(page).getByRole('article').first()).toBeVisible();
  await page.waitForTimeout(1000); // the composer would have come by now
  await expect(page.getByRole('textbox', { name: 'Subject' })).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'New post' })).toHaveCount(0);
});
