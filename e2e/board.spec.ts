/*
 * Opens boards in the running app and compares what the user sees with the messages and requests
 * behind it. Each test signs in first, then reaches a board through its card, a link or
 * `openVolcanoes`. The helpers from `boardPage` look inside the board's page or send the app
 * messages in its place. `service.control` makes the service fail or answer late, and `log` shows
 * which requests reached it. A fault has to be set before the step that should meet it and cleared
 * before the step that should succeed.
 */
import type { LoggedRequest } from '../service/control';
import {
  board,
  getReceivedMessages,
  openVolcanoes,
  post,
  sendToApp,
  volcanoesUrl,
} from './boardPage';
import {
  signInAndWait,
  currentRoute,
  currentScreen,
  expect,
  followLink,
  goBack,
  test,
} from './fixtures';
import { requestAs } from './requestAs';

const path = '/ada/volcanoes';

/**
 * Browsers send `sec-fetch-dest: iframe` when they load a document into a frame, so this drops
 * other requests for the same path.
 */
const pageRequests = (requests: LoggedRequest[]) =>
  requests.filter(({ headers }) => headers['sec-fetch-dest'] === 'iframe');

test('opens a board with its posts, and shows changes by other users', async ({ page, log }) => {
  await signInAndWait(page);
  await page.getByRole('button', { name: /^Volcanoes/ }).click();
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
  // The received list must be as long as the expected one, so this also proves that the page was
  // loaded only once.
  expect(pageRequests(log.all(path))).toMatchObject([
    { headers: { authorization: /^Bearer /, 'kv-mobile-version': '3.12.0' } },
  ]);
  expect(await getReceivedMessages(page)).toContainEqual({
    via: 'dispatch',
    name: 'show_post_filters',
    data: { message_type: 'show_post_filters' },
  });

  await post(page, 'Start here').getByRole('button', { name: 'Like' }).click();
  // The button's accessible name changes from "Like" to "Unlike", while its text is the number of
  // likes, here "1".
  await expect(post(page, 'Start here').getByRole('button', { name: 'Unlike' })).toHaveText('1');

  // This request bypasses the app's interface and nothing reloads the page, so the post appears
  // only if the open board picks up the change.
  await requestAs(page, 'mateo', 'POST', '/wishes', { wall_id: 101, subject: 'Etna' });
  await expect(post(page, 'Etna')).toBeVisible();

  // In the shelf format, each section has its own button instead.
  const newPost = page.getByLabel('New post');
  // `toBeHidden` also passes for an element that has not appeared yet. Seeing the button first
  // makes its later absence a result of the new layout.
  await expect(newPost).toBeVisible();
  await requestAs(page, 'ada', 'PUT', '/walls/101/layout', { type: 'shelf' });
  await expect(newPost).toBeHidden();
});

test('closes first an open panel and then the board when the user presses the back button', async ({
  page,
}) => {
  await signInAndWait(page);
  await followLink(page, volcanoesUrl);
  await post(page, 'Shield volcanoes').getByRole('button', { name: 'Comments' }).click();
  const comments = page.getByRole('heading', { name: 'Comments' });
  await expect(comments).toBeVisible();

  await goBack(page);
  await expect(comments).toBeHidden();
  // The first step back may close only the panel, so the board must still be the current screen
  // before the second step.
  expect(await currentScreen(page)).toBe('CorkelScreen');
  await goBack(page);
  await expect.poll(() => currentRoute(page)).toMatchObject({ name: 'DashboardContainer' });
});

test('goes back only one screen after a double tap on the back button', async ({ page }) => {
  await signInAndWait(page);
  const card = page.getByRole('button', { name: /^Volcanoes/ });
  await card.click();
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).dblclick();
  await expect(card).toBeVisible();
  await expect(page.getByTitle('corkel.webview')).toHaveCount(0);
  // The first check can pass while the board is still closing. Once its web view is gone, the card
  // must still be there, or the second tap has left the dashboard too.
  await expect(card).toBeVisible();
});

test("offers to retry when the board's page sends no messages", async ({ page, service }) => {
  service.control.boardPageContact = 'silent';
  await signInAndWait(page);
  await followLink(page, volcanoesUrl);
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  // The mode has to change before the tap, or the retry would meet a silent page again. As the
  // page now answers late, the messages are polled below and not read just once.
  service.control.boardPageContact = 'late';
  await tryAgain.click();

  await expect(tryAgain).toBeHidden();
  await expect
    .poll(() => getReceivedMessages(page))
    .toContainEqual(expect.objectContaining({ name: 'show_post_filters' }));
});

test("offers to retry when the board's page does not load", async ({ page, service, log }) => {
  // Without `times`, the fault lasts until `clearFaults`, so the page can't load by itself before
  // the user retries.
  service.control.addFault({ path, drop: 'request' });
  await signInAndWait(page);
  await followLink(page, volcanoesUrl);
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  service.control.clearFaults();
  await tryAgain.click();

  await expect(post(page, 'Shield volcanoes')).toBeVisible();
  await expect(tryAgain).toBeHidden();
  // Failed attempts may be in the log too, so only the last page request is sure to belong to the
  // retry. It must carry the token as well.
  expect(pageRequests(log.all(path)).at(-1)?.headers.authorization).toMatch(/^Bearer /);
});

test("opens the composer from a link even if the board's page responds late", async ({
  page,
  service,
}) => {
  service.control.boardPageContact = 'late';
  await signInAndWait(page);
  // The link asks for the composer before the page has made contact, so the app has to remember
  // the request until then.
  await followLink(page, `${volcanoesUrl}?widget_action=open_post_composer`);
  await page.getByPlaceholder('Subject').fill('Etna');
  await page.getByRole('button', { name: 'Publish' }).click();
  await expect(post(page, 'Etna').getByRole('button', { name: 'Post actions' })).toBeVisible();
});

test('keeps the draft and the board open when the user loses the right to post', async ({
  page,
}) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  await page.getByLabel('New post').click();
  const subject = page.getByPlaceholder('Subject');
  await subject.fill('Etna');
  // Sent in the page's place, this withdraws the right to write while the composer is open. The
  // button must go, but the text already typed must stay.
  await sendToApp(page, 'post_surface_state', { surface_state: { can_i_write: false } });
  await expect(page.getByLabel('New post')).toHaveCount(0);
  await expect(subject).toHaveValue('Etna');

  // An empty subject leaves no draft to keep, so one step back closes the composer. Opening the
  // comments then proves that the board itself is still there.
  await subject.fill('');
  await goBack(page);
  await expect(subject).toBeHidden();
  await post(page, 'Start here').getByRole('button', { name: 'Comments' }).click();
  await expect(page.getByRole('heading', { name: 'Comments' })).toBeVisible();

  // The page asks to edit a post while the user can't write. That post must not open once the user can write again.
  await goBack(page);
  await sendToApp(page, 'edit_post', { postAttributes: { cid: 'c_late' } });
  await sendToApp(page, 'post_surface_state', { surface_state: { can_i_write: true } });
  // The button's return shows that the app has handled both messages. Without this wait, the next
  // check could pass before the late edit had a chance to open.
  await expect(page.getByLabel('New post')).toBeVisible();
  await expect(subject).toBeHidden();
});

test("closes the previous user's panels and drops their rights when another user signs in", async ({
  page,
  service,
  log,
}) => {
  await signInAndWait(page);
  await followLink(page, volcanoesUrl);
  await post(page, 'Shield volcanoes').getByRole('button', { name: 'Comments' }).click();
  const comments = page.getByRole('heading', { name: 'Comments' });
  await expect(comments).toBeVisible();
  service.control.addFault({ path: '/session', status: 401, json: { error: 'Expired' } });
  await followLink(page, 'https://corkel.test/ada/reading_log');
  await expect.poll(() => currentScreen(page)).toBe('WelcomeScreen');

  // The fault would otherwise refuse the second user's session too.
  service.control.clearFaults();
  await signInAndWait(page, 'mateo@corkel.test');
  // With an empty log, the first user's request for the same state can't satisfy the check of
  // `reader` below.
  log.clear();
  await openVolcanoes(page);
  await expect(comments).toBeHidden();
  await expect(page.getByRole('button', { name: 'Settings' })).toBeHidden();
  const state = '/api/1/corkel-starting-state/ada/volcanoes';
  await expect.poll(() => log.last(state)?.query.reader).toBe('21');
});

test('keeps a rejected post on the page until it is saved', async ({ page, service }) => {
  await signInAndWait(page);
  await openVolcanoes(page);
  // Only the first attempt to save fails, so the retry goes through without clearing the fault.
  service.control.addFault({ method: 'POST', path: '/api/5/wishes', status: 500, times: 1 });
  await board(page)
    .locator('body')
    .evaluate(() =>
      (window.corkelNativeBridge as any).dispatch('savePost', { cid: 'c_new_1', subject: 'Etna' }),
    );

  await post(page, 'Etna').getByRole('button', { name: 'Try again' }).click();
  await expect(post(page, 'Etna').getByRole('button', { name: 'Post actions' })).toBeVisible();
  // The retry must turn the rejected post into the saved one and not add a second copy.
  await expect(post(page, 'Etna')).toHaveCount(1);
});

test('returns to the dashboard when a foreign host sends an incomplete board', async ({
  page,
  service,
}) => {
  // This answer has an ID and a title but no `links`, unlike the foreign board in the last test.
  service.control.addFault({
    path: '/walls/address:ada/volcanoes',
    json: { id: 5, title: 'Trap' },
  });
  await signInAndWait(page);
  await followLink(page, `https://foreign.test${path}`);
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await expect(page.getByRole('button', { name: /^Volcanoes/ })).toBeVisible();
});

test('opens a board on a foreign host without sending the token', async ({ page, log }) => {
  await signInAndWait(page);
  await followLink(page, `https://foreign.test${path}`);
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
  const foreign = log.everything().filter(({ host }) => host === 'foreign.test');
  // An empty list would pass the next check without proving anything, so first make sure that the
  // foreign host was contacted at all.
  expect(foreign.length).toBeGreaterThan(2);
  expect(foreign.filter(({ headers }) => headers.authorization)).toEqual([]);
});

test("does not offer a board's draft on a foreign board with the same ID", async ({
  page,
  service,
}) => {
  await signInAndWait(page);
  await followLink(page, `https://corkel.test${path}`);
  await page.getByLabel('New post').click();
  await page.getByPlaceholder('Subject').fill('Etna');
  const other = 'https://corkel.test/ada/reading_log';
  const links = { show: other, app: other, permanent: other };
  // The ID is the one Volcanoes has, and the links point to the app's own host, so neither reveals
  // that this data came from elsewhere.
  const foreignBoard = { id: 101, title: 'Trap', links };
  service.control.addFault({ host: 'foreign.test', path: '/walls/address:*', json: foreignBoard });

  await followLink(page, 'https://foreign.test/a/b');
  await expect(board(page).getByRole('article').first()).toBeVisible();
  await page.waitForTimeout(1000); // the composer would have opened by now
  await expect(page.getByRole('textbox', { name: 'Subject' })).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'New post' })).toHaveCount(0);
});
