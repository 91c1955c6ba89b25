import type { Page } from '@playwright/test';
import { signInAndWait, expect, followLink, goBack, test } from './fixtures';

declare global {
  interface Window {
    showNotice: (notice: { title: string; body?: string }) => void;
    showProgress: (text: string) => void;
  }
}

const megabyte = 1024 * 1024;
const files: Record<string, number> = {
  '/shared/film.mp4': 5 * megabyte,
  '/shared/beetle.png': 2000,
  '/shared/too-long.mp4': 25 * megabyte + 1,
};

const [text, film, picture, tooLong, missing] = [
  ['share', 'Buy milk'],
  ['shareFile', '/shared/film.mp4'],
  ['shareFile', '/shared/beetle.png'],
  ['shareFile', '/shared/too-long.mp4'],
  ['shareFile', '/shared/gone.png'],
] as const;

/**
 * Signs a user in, and opens the share screen as if another app had shared these entries. Returns the notifications
 * that the app shows.
 */
async function share(page: Page, entries: readonly (readonly [string, string])[], email?: string) {
  await signInAndWait(page, email);
  return openShare(page, entries);
}

async function openShare(page: Page, entries: readonly (readonly [string, string])[]) {
  const notices: { title: string; body?: string }[] = [];
  await page.exposeFunction('showNotice', (notice: (typeof notices)[0]) => notices.push(notice));
  await page.addInitScript(() => {
    class Notice {
      static permission = 'granted';
      constructor(title: string, { body }: NotificationOptions) {
        window.showNotice({ title, body });
      }
    }
    Object.assign(window, { Notification: Notice });
  });
  for (const [path, size] of Object.entries(files)) {
    const contentType = path.endsWith('.png') ? 'image/png' : 'video/mp4';
    await page.route(path, (route) => route.fulfill({ contentType, body: Buffer.alloc(size, 7) }));
  }
  await page.goto(`/?${new URLSearchParams(entries.map((entry) => [...entry]))}`);
  return notices;
}

const pick = (page: Page, board: string) =>
  page.getByRole('button', { name: new RegExp(`^${board}`) }).click();
const alert = (page: Page) => page.getByRole('alertdialog');
const pressInAlert = (page: Page, name: string) =>
  alert(page).getByRole('button', { name }).click();

/** Checks that the share screen has closed and that the app is shown in its place. */
const expectClosed = (page: Page) =>
  expect(page.getByTestId(/^(tab-bar-more|more-button)$/)).toBeVisible();

test('posts shared text to the selected board', async ({ page, log }) => {
  const notices = await share(page, [text]);
  await expect(page.getByText(/^Recents \(\d+\)$/)).toBeVisible();
  const recents = log.last('/api/6/walls')!;
  expect(recents.query).toEqual({
    filter: 'writable_combined_recents',
    access_tags: 'user_7',
    sort: '-updated_at',
  });
  await pick(page, 'Volcanoes');
  await expectClosed(page);

  const posts = log.all('/api/5/wishes');
  expect(posts.map(({ method, body }) => [method, body])).toEqual([
    [
      'POST',
      {
        wall_id: 101,
        author_id: 7,
        published: true,
        attachment: '',
        subject: '',
        body: 'Buy milk',
        cid: expect.any(String),
      },
    ],
  ]);
  expect(notices).toEqual([
    { title: 'Post published to Volcanoes', body: 'Click to edit your post' },
  ]);
  await followLink(page, 'https://corkel.test/ada/volcanoes');
  await expect(page.locator('iframe').contentFrame().getByText('Buy milk')).toBeVisible();
});

test('attaches a shared URL to a post', async ({ page, log }) => {
  await share(page, [['share', 'HTTPS://Example.COM']]);
  await pick(page, 'Volcanoes');
  await expectClosed(page);
  expect(log.last('/api/5/wishes')!.body).toMatchObject({
    attachment: 'https://example.com/',
    body: '',
  });
});

test('uploads shared files, and shows one notification for all of them', async ({
  page,
  log,
  service,
}) => {
  const notices = await share(page, [film, picture]);
  const release = service.control.hold({ method: 'PUT', times: 1 });
  const percentages: number[] = [];
  await page.exposeFunction('showProgress', (text: string) => percentages.push(parseInt(text, 10)));
  await page.evaluate(() =>
    new MutationObserver(() => {
      const [percentage] = /^\d+%$/m.exec(document.body.innerText) ?? [];
      if (percentage) window.showProgress(percentage);
    }).observe(document.body, { childList: true, subtree: true, characterData: true }),
  );
  await pick(page, 'Volcanoes');
  await expect(page.getByText('2 post to Volcanoes')).toBeVisible();
  release();
  await expectClosed(page);
  expect(new Set(percentages).size).toBeGreaterThan(1);
  expect(percentages).toEqual([...percentages].sort((one, other) => one - other));

  const ranges = log
    .everything()
    .filter(({ method }) => method === 'PUT')
    .map(({ headers }) => headers['content-range']);
  expect(ranges.filter((range) => range?.endsWith('/5242880'))).toEqual([
    'bytes 0-2097151/5242880',
    'bytes 2097152-5242879/5242880',
  ]);
  const attached = log.all('/api/5/wishes').map(({ body }) => (body as any).attachment);
  expect(attached.map((address) => address.split('/').pop()).sort()).toEqual([
    'beetle.png',
    'film.mp4',
  ]);
  expect(notices).toHaveLength(1);
});

test('refuses a file over the size limit, and names the limit', async ({ page, log }) => {
  await share(page, [tooLong], 'rosa@example.org');
  await pick(page, 'Build a paper bridge');
  await expect(alert(page)).toContainText('Uh Oh!');
  await expect(alert(page)).toContainText(
    'The items you are trying to upload are over the quota limit of 25 MB',
  );
  await pressInAlert(page, 'Try Again');
  await expect(page.getByText('Select a corkel')).toBeVisible();
  expect(log.all('/api/5/wishes')).toEqual([]);
});

test('lets the user post only the files within the size limit', async ({ page, log }) => {
  await share(page, [tooLong, picture], 'rosa@example.org');
  await pick(page, 'Build a paper bridge');
  await expect(alert(page)).toContainText('Over Quota!');
  await pressInAlert(page, 'Cancel');
  await expect(alert(page)).toContainText('There was an unknown issue uploading.');
  await pressInAlert(page, 'Try Again');

  await pick(page, 'Build a paper bridge');
  await pressInAlert(page, 'Continue Anyway');
  await expectClosed(page);
  expect(log.all('/api/5/wishes')).toHaveLength(1);
});

test('shows no notification when nothing was left to post', async ({ page, log }) => {
  const notices = await share(page, [tooLong, missing], 'rosa@example.org');
  await pressInAlert(page, 'Continue');
  await pick(page, 'Build a paper bridge');
  await pressInAlert(page, 'Continue Anyway');
  await expectClosed(page);
  expect(log.all('/api/5/wishes')).toEqual([]);
  expect(notices).toEqual([]);
});

test('reports missing files, and posts the others', async ({ page, log }) => {
  await share(page, [missing, text]);
  await expect(alert(page)).toContainText(
    'One or more shared items could not be loaded, continue anyways?',
  );
  await page.keyboard.press('Escape');
  await page.mouse.click(5, 40);
  await pressInAlert(page, 'Continue');
  await pick(page, 'Volcanoes');
  await expectClosed(page);
  expect(log.all('/api/5/wishes')).toHaveLength(1);

  await page.goto(`/?${missing.join('=')}`);
  await expect(alert(page)).toContainText('Sorry the shared items could not be loaded');
  await expect(alert(page).getByRole('button')).toHaveText(['Close']);
  await page.keyboard.press('Escape');
  await page.mouse.click(5, 40);
  await pressInAlert(page, 'Close');
  await expectClosed(page);
});

test('reports missing files before anything is posted, even if the user has already selected a board', async ({
  page,
  log,
}) => {
  await signInAndWait(page);
  const waitForFileRequest = (path: string) =>
    page.waitForRequest((request) => request.url().endsWith(path));
  for (const entries of [[missing], [missing, text]]) {
    let release = () => {};
    const isReleased = new Promise<void>((resolve) => (release = resolve));
    await page.route(missing[1], async (route) => {
      await isReleased;
      await route.fulfill({ status: 404 });
    });
    const search = waitForFileRequest(missing[1]);
    await page.goto(`/?${new URLSearchParams(entries.map((entry) => [...entry]))}`);
    await search;
    await pick(page, 'Volcanoes');
    await expect(page.getByText('Uploading...')).toBeVisible();
    release();
    await expect(alert(page)).toContainText('could not be loaded');
    expect(log.all('/api/5/wishes')).toEqual([]);
    await page.unroute(missing[1]);
  }
  await pressInAlert(page, 'Continue');
  await expectClosed(page);
  expect(log.all('/api/5/wishes')).toHaveLength(1);
});

test('does not select the board behind an alert after a double tap on the alert', async ({
  page,
  log,
}) => {
  await page.setViewportSize({ width: 390, height: 500 });
  await share(page, [missing, text]);
  await expect(page.getByRole('button', { name: /^Reading log/ })).toBeVisible();
  await alert(page).getByRole('button', { name: 'Continue' }).dblclick();
  await expect(alert(page)).toBeHidden();
  await expect(page.getByText('Select a corkel')).toBeVisible();
  await page.waitForTimeout(1000);
  expect(log.all('/api/5/wishes')).toEqual([]);
});

test('explains that sharing requires a connection and an account', async ({ page, context }) => {
  await openShare(page, [text]);
  await expect(page.getByText('Not logged in to Corkel')).toBeVisible();
  await context.setOffline(true);
  await expect(page.getByText('No internet connection')).toBeVisible();
  await expect(page.getByText('Not logged in to Corkel')).toBeHidden();
  await context.setOffline(false);
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
});

test('finds other boards with a search', async ({ page, log }) => {
  await share(page, [text]);
  const field = page.getByLabel('Search');
  await field.pressSequentially('Bi', { delay: 300 });
  await expect(page.getByText(/^Search results \(1\)$/)).toBeVisible();
  const searches = log.all('/api/5/search/corkels.json').map(({ query }) => query);
  expect(searches).toEqual(
    ['B', 'Bi'].map((q) => ({ q, access_tags: 'user_7', writeable_only: 'true' })),
  );
  await goBack(page);
  await expect(field).toHaveValue('');
  await expect(page.getByText(/^Recents \(\d+\)$/)).toBeVisible();
  await goBack(page);
  await expectClosed(page);
});

test('reports a refused post, and posts each text only once when the user tries again', async ({
  page,
  log,
  service,
}) => {
  const notices = await share(page, [text, ['share', 'Feed the cat']]);
  const refusal = { errors: [{ status: '403', title: 'No', detail: 'This board is frozen.' }] };
  service.control.addFault({ path: '/api/5/wishes', status: 403, json: refusal, times: 1 });
  await pick(page, 'Volcanoes');
  await expect(alert(page)).toContainText('Uh Oh!');
  await expect(alert(page)).toContainText('This board is frozen.');
  expect(notices).toEqual([]);

  // This time the service saves the posts, but its replies are lost.
  service.control.addFault({ path: '/api/5/wishes', drop: 'reply' });
  await pressInAlert(page, 'Try Again');
  await pick(page, 'Volcanoes');
  await expect(alert(page)).toContainText('Please check your internet connection and try again');

  service.control.clearFaults();
  await pressInAlert(page, 'Try Again');
  await pick(page, 'Volcanoes');
  await expectClosed(page);
  const bodies = await page.evaluate(async () => {
    const posts = await (await fetch('/_/corkel.test/walls/101/wishes')).json();
    return posts.map((post: { body: string }) => post.body);
  });
  const shared = bodies.filter((body: string) => /milk|cat/.test(body));
  expect(shared.sort()).toEqual(['Buy milk', 'Feed the cat']);
  expect(notices).toHaveLength(1);
});
