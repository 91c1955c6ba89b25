/*
 * Tests the panels that open over a board: copying and moving posts, remakes, the map picker,
 * formats, details and comments. Most tests sign in, open the same board and then open a panel
 * from a post or from the "More" menu. To fix the order of events, they hold a request in the
 * service, act on the page while it is pending, and then call the returned `release`. Faults and
 * dropped replies stand for refusals and lost connections. The results are read from the page, the
 * current route, the request log and the messages sent to the board's page.
 */
import type { Page } from '@playwright/test';
import { getReceivedMessages, openVolcanoes, post, sendToApp } from './boardPage';
import { signInAndWait, currentRoute, expect, goBack, dropNextReply, test } from './fixtures';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const alertBox = (page: Page) => page.getByRole('alertdialog');

/** Presses twice before the first press can have an effect. */
const pressTwice = (page: Page, name: string) =>
  button(page, name).evaluate((element: HTMLElement) => {
    // Both clicks run in one script inside the page, so no reply or timer can come between them.
    // Two Playwright clicks would leave time for the button to be disabled or to disappear.
    element.click();
    element.click();
  });

async function signInAndOpenBoard(page: Page) {
  await signInAndWait(page);
  await openVolcanoes(page);
}

async function chooseInMenu(page: Page, name: string) {
  await page.getByRole('menuitem', { name: 'More' }).click();
  await button(page, name).click();
}

test('copies a post only once, into the selected section', async ({ page, service, log }) => {
  await signInAndOpenBoard(page);
  await post(page, 'Shield volcanoes').getByRole('button', { name: 'Post actions' }).click();
  await button(page, 'Duplicate post').click();
  await expect(title(page, 'Duplicate post')).toBeVisible();

  await expect(page.getByRole('button', { name: /^Portfolio of Mateo/ })).toBeVisible();
  // The board list is already visible here, so the request that is held is the one for the
  // sections of the board pressed next.
  const release = service.control.hold({ path: '*/wall_sections' });
  await page.getByRole('button', { name: /^Field trip: Maritime Museum/ }).click();
  await expect(page.getByLabel('loading.spinner')).toBeVisible();
  // Pressed while the sections are still loading. `force` sends the click even if the button is
  // disabled or covered, and the panel for a new board must not open.
  await button(page, 'Duplicate to new corkel').click({ force: true });
  await expect(title(page, 'New corkel')).toHaveCount(0);
  release();
  await expect(page.getByText('Pick a section to copy to')).toBeVisible();
  expect(log.all('/api/5/wishes/1002/copy')).toEqual([]);
  // The double press must lead to a single copy request, which is counted below.
  await pressTwice(page, 'At the museum');

  await expect(alertBox(page)).toContainText('Post copied successfully.');
  const copies = log.all('/api/5/wishes/1002/copy');
  expect(copies).toHaveLength(1);
  expect(copies[0]!.body).toMatchObject({ wall_section_id: expect.any(Number) });
  await button(page, 'Open corkel').click();
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
  expect(await currentRoute(page)).toMatchObject({
    params: { corkel: { title: 'Field trip: Maritime Museum' } },
  });
});

test('confirms that a post has been moved even if the user has closed the panel', async ({
  page,
  service,
  log,
}) => {
  await signInAndOpenBoard(page);
  await post(page, 'Shield volcanoes').getByRole('button', { name: 'Post actions' }).click();
  await button(page, 'Transfer post').click();
  const path = '/api/5/wishes/1002/transfer';
  const release = service.control.hold({ path });
  await page.getByRole('button', { name: /^Portfolio of Mateo/ }).click();
  // Closes the panel only once the service has received the request. Closing it earlier could test
  // a transfer that was never sent.
  await expect.poll(() => log.all(path).length).toBe(1);
  await goBack(page);
  await expect(title(page, 'Transfer post')).toBeHidden();
  const refreshes = async () =>
    (await getReceivedMessages(page)).filter(
      ({ data }: any) => data?.message_type === 'refresh_corkel',
    ).length;
  // Counted while the reply is still held, so that exactly one more refresh message can be put
  // down to the finished transfer.
  const refreshesBefore = await refreshes();
  release();
  await expect(page.getByText('Post transferred successfully.')).toBeVisible();
  await expect(alertBox(page)).toHaveCount(0);
  await expect.poll(refreshes).toBe(refreshesBefore + 1);
  await expect(post(page, 'Shield volcanoes')).toBeHidden();
});

test('offers to retry when the next page of the board list fails to load', async ({ page }) => {
  const boards = /\/api\/7\/walls\?.*filter=made/;
  let isBroken = true;
  await page.route(boards, async (route) => {
    const address = route.request().url();
    const isRest = address.includes('number%5D=2');
    // This reply has the status 200, the default of `fulfill`, and reports the failure only in its
    // body. Only the second page fails, and only while `isBroken` is set.
    if (isRest && isBroken) return route.fulfill({ json: { errors: [{ title: 'Too busy' }] } });
    // Both pages are built from the real first page, so a request for page 2 is sent on as page 1.
    // `%5D` is the encoded `]` in the query.
    const response = await route.fetch({ url: address.replace('number%5D=2', 'number%5D=1') });
    const { data } = await response.json();
    // The first page repeats one board 30 times. The second page holds all other boards.
    const first = Array.from({ length: 30 }, (_, index) => ({ ...data[0], id: `${900 + index}` }));
    // The first page announces page 2 as the next one. The second announces none, which ends the
    // list.
    const rest = { nextPage: isRest ? null : 2, hasNextPage: !isRest };
    const json = { data: isRest ? data.slice(1) : first, meta: { page: rest } };
    return route.fulfill({ response, json });
  });
  await signInAndOpenBoard(page);
  await post(page, 'Shield volcanoes').getByRole('button', { name: 'Post actions' }).click();
  await button(page, 'Duplicate post').click();
  await page
    .getByRole('button', { name: /^Volcanoes/ })
    .first()
    .hover();
  // Scrolls again until the button is fully in view, because one turn of the wheel may come before
  // the list has loaded or grown. The short timeout leaves room for several attempts.
  await expect(async () => {
    await page.mouse.wheel(0, 5000);
    await expect(button(page, 'Try again')).toBeInViewport({ timeout: 2000 });
  }).toPass();
  // Wait until the list has stopped moving, because it retries automatically while it scrolls.
  await button(page, 'Try again').click({ trial: true });
  // Repaired only after the list has come to rest. If it were repaired earlier, an automatic retry
  // could succeed and remove the button before it is pressed.
  isBroken = false;
  await button(page, 'Try again').click();
  await expect(page.getByRole('button', { name: /^Field trip: Maritime Museum/ })).toBeAttached();
  await expect(button(page, 'Try again')).toHaveCount(0);
});

test('shows why a copy was refused, and lets the user pick another board', async ({
  page,
  service,
  log,
}) => {
  await signInAndOpenBoard(page);
  await post(page, 'Shield volcanoes').getByRole('button', { name: 'Post actions' }).click();
  await button(page, 'Duplicate post').click();
  const path = '/api/5/wishes/1002/copy';
  service.control.addFault({ path, json: { error: 'This corkel is full.' }, times: 1 });
  await button(page, 'Duplicate to this corkel itself').click();
  await expect(alertBox(page)).toContainText('This corkel is full.');
  await button(page, 'Ok').click();

  await button(page, 'Duplicate to new corkel').click();
  await page.getByLabel('Title').fill('Lava');
  // The copy into a new board is refused once as well. The title typed before must still be there
  // when the panel is opened again, so the user doesn't have to type it twice.
  service.control.addFault({ path, json: { error: 'Too many corkels.' }, times: 1 });
  await button(page, 'COPY').click();
  await expect(alertBox(page)).toContainText('Too many corkels.');
  await button(page, 'Ok').click();

  await button(page, 'Duplicate to new corkel').click();
  await expect(page.getByLabel('Title')).toHaveValue('Lava');
  await button(page, 'COPY').click();
  await expect(alertBox(page)).toContainText('Post copied successfully.');
  // `toEqual` compares the whole body. The board doesn't exist yet, so `wall_id` is null and the
  // title and format are sent in its place.
  expect(log.last(path)?.body).toEqual({
    wall_id: null,
    wall_section_id: null,
    wall_title: 'Lava',
    wall_viz: 'grid',
    library_id: null,
  });
  await button(page, 'Open corkel').click();
  await expect
    .poll(() => currentRoute(page))
    .toMatchObject({ params: { corkel: { title: 'Lava' } } });
});

test('keeps a panel open after a double tap on its button', async ({ page }) => {
  await signInAndOpenBoard(page);
  const share = page.getByRole('menuitem', { name: 'Share', exact: true });
  const comments = post(page, 'Shield volcanoes').getByRole('button', { name: 'Comments' });
  // `as const` keeps each pair a tuple, so `opener` is typed as a locator and `name` as a regular
  // expression instead of a union of both.
  for (const [opener, name] of [
    [share, /^Share$/],
    [comments, /Comments$/],
  ] as const) {
    // The delay is the time between pressing and releasing the mouse, which makes each click last
    // as long as a short tap. The second one may land when the panel is already opening, and must
    // not close it.
    await opener.dblclick({ delay: 50 });
    const panel = page.getByRole('heading', { name });
    await expect(panel).toBeInViewport({ ratio: 1 });
    await page.waitForTimeout(1000); // closing a panel takes half as long
    await expect(panel).toBeVisible();
    await goBack(page);
    await expect(panel).toBeHidden();
  }
});

/**
 * The status reply of a remake that isn't ready. It has no `times`, so each test that spreads it
 * decides how many checks get this answer before the service replies by itself.
 */
const unfinished = { path: '/walls/101/remake_status', json: { status: 'in-progress' } };

test('opens a slow remake as soon as it is ready', async ({ page, service, log }) => {
  await signInAndOpenBoard(page);
  await chooseInMenu(page, 'Remake');
  // Ten unfinished replies keep the remake waiting long enough for the second message to appear.
  // After them the board must open without any action by the user.
  service.control.addFault({ ...unfinished, times: 10 });
  await pressTwice(page, 'SUBMIT');
  await expect(page.getByText('Remake in progress')).toBeVisible();
  await expect(page.getByText('Remake is taking a while')).toBeVisible();
  await expect
    .poll(() => currentRoute(page))
    .toMatchObject({ params: { corkel: { title: 'Remake of Volcanoes' } } });
  expect(log.all('/walls/101/remake')).toHaveLength(1);
});

test('creates a remake in the selected library for users without a personal account', async ({
  page,
  log,
}) => {
  // Has to be in place before the sign-in, so that the app never sees the unchanged session. Only
  // `visible` is replaced, and the rest of the real reply is kept.
  await page.route('**/session', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, json: { ...(await response.json()), visible: false } });
  });
  await signInAndOpenBoard(page);
  await chooseInMenu(page, 'Remake');
  await expect(button(page, 'Science Department')).toHaveAttribute('aria-current', 'true');
  await button(page, 'SUBMIT').click();
  await expect.poll(() => log.last('/walls/101/remake')?.body).toMatchObject({ library_id: 7 });
});

test('does not open a remake after the user has closed its panel', async ({
  page,
  service,
  log,
}) => {
  await signInAndOpenBoard(page);
  await chooseInMenu(page, 'Remake');
  // Only the first check is answered with "in-progress". If the app kept checking after the panel
  // was closed, the next reply could report the remake as ready and open it.
  service.control.addFault({ ...unfinished, times: 1 });
  await button(page, 'SUBMIT').click();
  await expect.poll(() => log.all(unfinished.path).length).toBe(1);
  await goBack(page);
  await expect(page.getByText('Remake in progress')).toBeHidden();
  // Gives a further check time to happen. The count must still be 1 afterwards, and the original
  // board must still be open.
  await page.waitForTimeout(2000);
  expect(log.all(unfinished.path)).toHaveLength(1);
  expect(await currentRoute(page)).toMatchObject({ params: { corkel: { id: 101 } } });
});

test("finds a place by name and sends it to the board's page", async ({ page, log }) => {
  await signInAndOpenBoard(page);
  await sendToApp(page, 'open_map_location_picker', {});
  // Types key by key, because each key is expected to start its own search: "harbo" gives five
  // requests, from "h" to "harbo". `fill` would enter the text in a single step.
  await page.getByRole('searchbox').pressSequentially('harbo');
  await page.getByRole('button', { name: /Old Harbour/ }).click();
  await expect(title(page, 'Pick a location')).toBeHidden();

  const searches = log.all('/maps/api/place/autocomplete/json');
  // Sort the requests, because the service can receive them in a different order.
  const texts = searches.map(({ query }) => query.input).sort();
  expect(texts).toEqual(['h', 'ha', 'har', 'harb', 'harbo']);
  // All searches and the request for the place's details must carry the same session token, so the
  // set of their tokens has the size 1.
  const sessions = [...searches, log.last('/maps/api/place/details/json')!];
  expect(new Set(sessions.map(({ query }) => query.sessiontoken)).size).toBe(1);
  const sentLocations = (await getReceivedMessages(page)).filter(
    ({ name }) => name === 'map_location_picked',
  );
  // The array allows exactly two messages in this order: the first with the location and name of
  // the chosen place, the second without a location.
  expect(sentLocations.map(({ data }: any) => data)).toEqual([
    expect.objectContaining({
      location: { lat: 55.6929, lng: 12.5993 },
      name: expect.stringContaining('Old Harbour'),
    }),
    expect.not.objectContaining({ location: expect.anything() }),
  ]);
});

test("changes a board's format, and shows the board's details", async ({ page, log }) => {
  await page.goto('/?capabilities=wallSettingsLayoutFormat:off');
  await signInAndOpenBoard(page);
  await chooseInMenu(page, 'Change format');
  await page.getByRole('button', { name: /^Stream/ }).click();
  await expect(title(page, 'Change Format')).toBeHidden();
  expect(log.last('/walls/101/layout')?.body).toEqual({ type: 'stream' });

  // Opens the panel again to see that the new format is now marked as the current one.
  await chooseInMenu(page, 'Change format');
  await expect(page.getByRole('button', { name: /^Stream/ })).toHaveAttribute(
    'aria-current',
    'true',
  );
  await goBack(page);
  await chooseInMenu(page, 'Details');
  await expect(title(page, 'About this corkel')).toBeVisible();
  await expect(page.getByText('0.0 MB')).toBeVisible();
  await expect(page.getByText('Loading')).toHaveCount(0);
});

test("changes a board's format even if the user closes the panel meanwhile", async ({
  page,
  service,
  log,
}) => {
  await page.goto('/?capabilities=wallSettingsLayoutFormat:off');
  await signInAndOpenBoard(page);
  await chooseInMenu(page, 'Change format');
  const release = service.control.hold({ path: '/walls/101/layout' });
  await page.getByRole('button', { name: /^Stream/ }).click();
  await goBack(page);
  await expect(title(page, 'Change Format')).toBeHidden();
  // Clears the log before the reply is released, so the one request for the path below must come
  // after the format has changed, although the panel is already closed.
  log.clear();
  release();
  await expect.poll(() => log.all('/ada/volcanoes').length).toBe(1);
});

test('keeps a comment in its field until the service has accepted it', async ({
  page,
  service,
}) => {
  await signInAndOpenBoard(page);
  await post(page, 'Shield volcanoes').getByRole('button', { name: 'Comments' }).click();
  const field = page.getByLabel('Text input field');
  service.control.addFault({
    method: 'POST',
    path: '/comments',
    json: { error: 'Not so fast.' },
    times: 1,
  });
  // The characters `<` and `&` have a special meaning in HTML. The text must return to the field
  // and appear in the list exactly as typed, without entities such as `&amp;`.
  await field.fill('1 < 2 & more');
  await button(page, 'Submit').click();
  await expect(alertBox(page)).toContainText('Not so fast.');
  await button(page, 'Ok').click();
  await expect(field).toHaveValue('1 < 2 & more');

  // Now only the reply is lost. The reloaded list shows that the comment was saved.
  await dropNextReply(page, /\/comments$/);
  await field.press('Enter');
  await button(page, 'Ok').click();
  await expect(field).toHaveValue('');
  await expect(page.getByText('1 < 2 & more')).toBeVisible();

  await button(page, 'More').first().click();
  await button(page, 'Edit comment').click();
  await field.fill('1 < 3');
  await button(page, 'SAVE').click();
  await expect(page.getByText('1 < 3', { exact: true })).toBeVisible();
  await button(page, 'More').first().click();
  // The service deletes the comment, but the app never gets the reply. The pattern ends in an ID,
  // so it matches a request for a single comment and not one for the list.
  await dropNextReply(page, /\/comments\/\d+$/);
  await button(page, 'Delete comment').click();
  await button(page, 'Ok').click();
  await expect(page.getByText('1 < 3', { exact: true })).toHaveCount(0);
  await expect(button(page, 'Delete comment')).toHaveCount(0);
});

test("shows an error when the comments can't be reloaded after a new one was sent", async ({
  page,
  service,
}) => {
  await signInAndOpenBoard(page);
  await post(page, 'Shield volcanoes').getByRole('button', { name: 'Comments' }).click();
  const field = page.getByLabel('Text input field');
  // Waits until the comments have loaded. Otherwise the hold below could catch this first request
  // instead of the reload that follows the new comment.
  await button(page, 'More').first().waitFor();
  const failure = { method: 'GET', path: '/comments', json: { error: 'Too busy.' } };
  const release = service.control.hold({ ...failure, times: 1 });
  await field.fill('Mauna Kea');
  await button(page, 'Submit').click();
  // The field is emptied although the reload is still held, so the comment was accepted. The error
  // after `release` therefore concerns only the list.
  await expect(field).toHaveValue('');
  await expect(page.getByLabel('Loading')).toBeVisible();
  release();
  await expect(alertBox(page)).toContainText('There was an issue loading the comments');
});

test('shows a new comment even if the list was requested before the comment was sent', async ({
  page,
  service,
}) => {
  await signInAndOpenBoard(page);
  // Holds the first request for the list, with an empty list as its reply. The hold applies once,
  // so a request made after the comment was sent is answered normally and can show it.
  const release = service.control.hold({ method: 'GET', path: '/comments', json: [], times: 1 });
  await post(page, 'Shield volcanoes').getByRole('button', { name: 'Comments' }).click();
  await page.getByLabel('Text input field').fill('Mauna Kea');
  await button(page, 'Submit').click();
  await expect(page.getByText('Mauna Kea')).toBeVisible();
  release();
});

test('asks guests to log in before they comment', async ({ page }) => {
  // Opens the app without signing in, so the board is viewed as a guest.
  await page.goto('/');
  await openVolcanoes(page);
  await post(page, 'Shield volcanoes').getByRole('button', { name: 'Comments' }).click();
  await expect(page.getByText('Please log in to your corkel account')).toBeVisible();
  await button(page, 'Log in').last().click();
  await expect.poll(() => currentRoute(page)).toMatchObject({ name: 'WelcomeScreen' });
});

test('keeps the text in the comment editor when the service has saved the edit of another comment', async ({
  page,
  service,
}) => {
  await signInAndOpenBoard(page);
  await post(page, 'Shield volcanoes').getByRole('button', { name: 'Comments' }).click();
  const field = page.getByLabel('Text input field');
  // `place` counts from 0 in the order of the "More" buttons. The text is only filled in, and
  // saving it is left to the caller.
  const edit = async (place: number, text: string) => {
    await button(page, 'More').nth(place).click();
    await button(page, 'Edit comment').click();
    await field.fill(text);
  };
  const release = service.control.hold({ method: 'PUT', path: '/comments/*' });
  await edit(0, 'Mauna Kea');
  await button(page, 'SAVE').click();
  // Leaves the first edit while its PUT request is still held, so the second comment can be opened
  // in the same field. When the first edit is then saved, it must not clear or replace "Half a
  // thought".
  await button(page, 'CANCEL').click();
  await edit(1, 'Half a thought');
  release();
  await expect(page.getByText('Mauna Kea')).toBeVisible();
  await expect(field).toHaveValue('Half a thought');
});
