/*
 * Checks the boards that the app draws itself when the nativeSurface capability is on: dragging by
 * mouse and touch, live changes, failures and changed addresses. A test opens a board with open
 * and changes the service's data with requestAs, outside the screen, and then waits for the screen
 * to follow. Drags are aimed with positions measured from the page, so a measurement has to be
 * made after the last thing that moves the posts. The subjects helper turns such positions back
 * into an order that can be compared.
 */
import type { Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { post as postOnPage } from './boardPage';
import { expect, goBack, openScreen, returnToApp, test } from './fixtures';
import { stored } from './stored';
import { requestAs } from './requestAs';

/**
 * In the requests below, this board has the number 102 and the volcanoes board has 101.
 */
const fieldTrip = 'ada/field_trip_maritime_museum';
const volcanoes = 'ada/volcanoes';

const open = (page: Page, board: string) =>
  page.goto(`/?capabilities=nativeSurface:on&open=https://corkel.test/${board}`);

const section = (page: Page, title: string) => page.getByRole('group', { name: title });

/** Returns the subjects in the order in which their posts are shown, from top to bottom. */
const subjects = async (page: Page, names: string[]) => {
  // boundingBox gives null for a post that is not visible, so the named posts have to be on
  // screen.
  const places = await Promise.all(
    names.map(async (name) => [name, (await post(page, name).boundingBox())!.y] as const),
  );
  // A smaller y is higher up: Etna at 300 and Fuji at 120 give ['Fuji', 'Etna'].
  return places.sort((one, other) => one[1] - other[1]).map(([name]) => name);
};
/**
 * The match must be exact, or 'Fuji' would also find 'Mount Fuji'.
 */
const post = (page: Page, subject: string) => page.getByText(subject, { exact: true });

const middleOf = async (page: Page, subject: string) => {
  const { x, y, width, height } = (await post(page, subject).boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
};
const expectHeldPost = (page: Page) => expect(page.getByTestId('held-post')).toBeVisible();

/** Picks up a post with the mouse once the post has stopped moving, and returns where it was. */
async function pickUp(page: Page, subject: string) {
  // Hovering waits until the post stands still and puts the pointer on it, so the place measured
  // next is right and the button goes down on the post.
  await post(page, subject).hover();
  const place = await middleOf(page, subject);
  await page.mouse.down();
  await expectHeldPost(page);
  return place;
}

test('keeps a post that was dragged with the mouse in its new section, on this device only', async ({
  page,
  service,
  log,
}) => {
  await open(page, fieldTrip);
  await expect(section(page, 'Photos').getByText('The big anchor')).toBeVisible();
  await expect(page.getByRole('group')).toHaveCount(3);
  const titles = page.getByRole('group').getByRole('heading');
  await expect(titles).toHaveText(['Before we go', 'At the museum', 'Photos']);
  await expectAccessible(page);
  log.clear();

  await pickUp(page, 'Packing list');
  const goal = await middleOf(page, 'The big anchor');
  // Moves in five steps, so that the drag sees a path of pointer moves instead of a single jump.
  await page.mouse.move(goal.x, goal.y, { steps: 5 });
  await expect(page.getByTestId('drop-marker').filter({ visible: true })).toHaveCount(1);
  await page.mouse.up();
  await expect(section(page, 'Photos').getByText('Packing list')).toBeVisible();
  await expect(section(page, 'Before we go').getByText('Packing list')).toHaveCount(0);

  const name = '@corkel-rn/surface/native-surface-storage/102';
  // The post 'Packing list' is stored under 1007, and 503 is the section it was dropped in,
  // Photos. The value is polled because it may be saved after the post has moved on screen.
  const sectionId = async () =>
    (await stored(page, 'values', name))?.state.wishes[1007].wallSectionId;
  await expect.poll(sectionId).toBe(503);
  expect(await stored(page, 'values', name)).toMatchObject({ version: 0 });
  // A request other than a GET would mean that the move was sent to the service. This has to be
  // checked before the title is changed below, because that is a PUT.
  expect(service.control.log.filter(({ method }) => method !== 'GET')).toEqual([]);

  // A realtime message from the service would move the post back.
  service.control.addFault({ path: '/realtime', drop: 'request' });
  await requestAs(page, 'ada', 'PUT', '/walls/102', { title: 'Off to sea' });
  await page.reload();
  // The new title proves that the board was loaded afresh from the service, so the post's place in
  // Photos comes from what the device has saved.
  await expect(page.getByText('Off to sea')).toBeVisible();
  await expect(section(page, 'Photos').getByText('Packing list')).toBeVisible();
});

test('scrolls a column by touch, and moves a post after a long press', async ({ page }) => {
  await open(page, volcanoes);
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
  // Sends raw touch events through the browser's DevTools protocol, which Playwright offers for
  // Chromium-based browsers.
  const touch = await page.context().newCDPSession(page);
  // The cast only satisfies the type checker; the type is sent as given. Called without points, it
  // reports that no finger is left, as the end of a touch needs.
  const send = (type: string, ...touchPoints: { x: number; y: number }[]) =>
    touch.send('Input.dispatchTouchEvent', { type: type as 'touchStart', touchPoints });

  const first = await middleOf(page, 'Start here');
  const from = { x: first.x, y: 600 };
  await send('touchStart', from);
  // Ten moves, from 580 down to 400, pull the finger 200 pixels up from where it started. The
  // content follows it, so 'Start here' ends up higher than before.
  for (let y = 580; y >= 400; y -= 20) await send('touchMove', { x: from.x, y });
  await page.waitForTimeout(200); // without a pause, the column would keep scrolling during the next touch
  await send('touchEnd');
  await expect.poll(async () => (await middleOf(page, 'Start here')).y).toBeLessThan(first.y);
  await page.getByText('Shield volcanoes').scrollIntoViewIfNeeded();

  const start = await middleOf(page, 'Shield volcanoes');
  // The finger now rests without moving until the post is held. Moving at once would scroll the
  // column, as above.
  await send('touchStart', start);
  await expectHeldPost(page);
  const goal = await middleOf(page, 'New word: magma');
  for (let part = 1; part <= 5; part += 1) {
    // Goes a fifth of the way each time and ends 40 pixels below the middle of the target, so that
    // the post lands after it. From 200 to a target at 400, the stops are 248, 296, 344, 392 and
    // 440.
    await send('touchMove', { x: start.x, y: start.y + ((goal.y + 40 - start.y) * part) / 5 });
  }
  await expect(page.getByTestId('drop-marker').filter({ visible: true })).toHaveCount(1);
  await send('touchEnd');
  await expect(page.getByTestId('held-post')).toHaveCount(0);
  await expect
    .poll(() => subjects(page, ['Shield volcanoes', 'New word: magma', 'Our baking soda volcano']))
    .toEqual(['Our baking soda volcano', 'New word: magma', 'Shield volcanoes']);
});

test('shows the last post of a column above the system buttons', async ({ page }) => {
  await requestAs(page, 'ada', 'PUT', '/walls/102', { viz: 'grid' });
  await open(page, fieldTrip);
  await post(page, 'Packing list').hover();
  await page.mouse.wheel(0, 10_000);
  const endOfLastPost = page.getByText('Three are still missing.');
  const systemButtons = (await page.getByText('○').last().boundingBox())!;
  // Polled because the wheel call doesn't wait for the scrolling to finish. The post's lower edge
  // is its top plus its height: 700 plus 20 gives 720, which fits above buttons that start at 740.
  await expect
    .poll(async () => {
      const { y, height } = (await endOfLastPost.boundingBox())!;
      return y + height;
    })
    .toBeLessThan(systemButtons.y);
});

test("shows two users each other's changes, even after a lost connection", async ({
  page,
  secondPage: other,
  service,
}) => {
  await Promise.all([open(page, volcanoes), open(other, volcanoes)]);
  for (const one of [page, other]) await expect(post(one, 'Shield volcanoes')).toBeVisible();

  const subject = 'Etna';
  await requestAs(page, 'ada', 'POST', '/wishes', { wall_id: 101, subject });
  await expect(post(other, subject)).toBeVisible();
  const { id } = await requestAs(other, 'mateo', 'POST', '/wishes', {
    wall_id: 101,
    subject: 'Fuji',
  });
  await expect(post(page, 'Fuji')).toBeVisible();

  // Set before the connections are broken, so that the first two attempts to reconnect fail and
  // the changes below are made in the meantime. A later attempt gets through, and both pages must
  // then catch up.
  service.control.addFault({ path: '/realtime', drop: 'request', times: 2 });
  service.realtime.breakConnections();
  await requestAs(other, 'mateo', 'PUT', `/wishes/${id}`, { subject: 'Mount Fuji' });
  await requestAs(page, 'ada', 'DELETE', '/wishes/1002');
  for (const one of [page, other]) {
    // A count of one also rules out that catching up has added the post a second time.
    await expect(post(one, 'Mount Fuji')).toHaveCount(1);
    await expect(post(one, 'Shield volcanoes')).toHaveCount(0);
    // New posts go to the top, so Fuji, made after Etna, is above it. Renaming it must not change
    // its place.
    expect(await subjects(one, ['Etna', 'Mount Fuji', 'Start here'])).toEqual([
      'Mount Fuji',
      'Etna',
      'Start here',
    ]);
  }
});

test('shows why a board does not open, and lets the user retry or go back', async ({
  page,
  service,
}) => {
  service.control.addFault({
    path: '/api/1/corkel-starting-state/*',
    json: { error: 'This corkel is being moved.' },
    times: 1,
  });
  await open(page, volcanoes);
  await expect(page.getByText('This corkel is being moved.')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
  await goBack(page);
  await expect(page.getByText('Join a corkel as a guest')).toBeVisible();

  await requestAs(page, 'ada', 'DELETE', '/walls/101');
  await openScreen(page, 'SurfaceScreen', { id: 101, namespace: 'ada', name: 'volcanoes' });
  await expect(page.getByText('This corkel does not exist.')).toBeVisible();
  // The board's posts were on screen a moment ago, so this makes sure that they are not shown
  // again for a board that has been deleted.
  await expect(post(page, 'Shield volcanoes')).toHaveCount(0);
});

test('keeps a board open when its address changes, even if another board takes the old address', async ({
  page,
  log,
}) => {
  await open(page, volcanoes);
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
  // This rename has to come first, because it frees the name 'volcanoes' for the other board.
  await requestAs(page, 'ada', 'PUT', '/walls/101', { name: 'etna', title: 'Etna' });
  await requestAs(page, 'ada', 'PUT', '/walls/102', { name: 'volcanoes' });

  log.clear();
  await returnToApp(page);
  // The board was opened as 'volcanoes', so a request for 'etna' shows that the app follows the
  // board and not its old address. The log was cleared to leave out requests from before the
  // return.
  await expect.poll(() => log.last('/api/1/corkel-starting-state/ada/etna')?.status).toBe(200);
  await expect(page.getByText('Etna').first()).toBeVisible();
  await expect(post(page, 'Shield volcanoes')).toBeVisible();
});

test('drops a post in the right place even if new posts appear above it during the drag', async ({
  page,
}) => {
  await open(page, volcanoes);
  // Keeps only the x position, because the posts added during the drag push the others down and
  // make an earlier y useless.
  const { x } = await pickUp(page, 'Shield volcanoes');
  for (const subject of ['Etna', 'Fuji']) {
    await requestAs(page, 'ada', 'POST', '/wishes', { wall_id: 101, subject });
    await expect(post(page, subject)).toBeVisible();
  }
  // Measured after both new posts have appeared. Ten pixels below the upper edge of 'Start here'
  // is still near its top, so the held post goes in above it.
  const goal = (await post(page, 'Start here').boundingBox())!;
  await page.mouse.move(x, goal.y + 10, { steps: 5 });
  await expect(page.getByTestId('drop-marker').filter({ visible: true })).toHaveCount(1);
  await page.mouse.up();
  await expect(page.getByTestId('held-post')).toHaveCount(0);
  await expect
    .poll(() => subjects(page, ['Start here', 'Shield volcanoes', 'Etna', 'Fuji']))
    .toEqual(['Fuji', 'Etna', 'Shield volcanoes', 'Start here']);
});

test("opens a password-protected board's web page without asking for the password again", async ({
  page,
}) => {
  const access = { privacyType: 'password_protected', password: 'anchor', collaborators: [] };
  // Protects the board before it is opened, so that the app has to ask for the password once.
  await requestAs(page, 'ada', 'PATCH', '/api/7/walls/102/access_settings', {
    data: { attributes: access },
  });
  await open(page, fieldTrip);
  const accessPage = page.locator('iframe').contentFrame();
  await accessPage.getByLabel('Password').fill('anchor');
  await accessPage.getByRole('button', { name: 'Open' }).click();
  await section(page, 'Photos').getByRole('button', { name: 'Open menu' }).click();
  // The menu leads to the board's web page. Seeing the post there shows that the password given
  // earlier was enough, since the test doesn't enter it again.
  await expect(postOnPage(page, 'The big anchor')).toBeVisible();
});
