import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

// All of the service's own pages begin with this script.
const firstLine = '<script>parent !== self && parent.corkelPage?.(window)</script>';

const links = `${firstLine}
  <script>ReactNativeWebView.postMessage('{"first":true}')</script>
  <a href="/root">Root</a>
  <a href="https://foreign.test/page?a=1#b">Foreign</a>
  <a href="https://foreign.test/window" target="_blank">New window</a>
  <button onclick="window.open('/opened')">Opened</button>
  <button onclick="location = '/scripted'">Scripted</button>
  <form action="formed"><input type="hidden" name="a" value="1" /><button>Formed</button></form>
  <script>
    corkelNativeBridge = {
      dispatch: (name, data) => ReactNativeWebView.postMessage(JSON.stringify({ name, data })),
    };
    ReactNativeWebView.postMessage('no json');
  </script>`;

async function show(page: Page, address: string) {
  await page.getByLabel('Address').fill(address);
  await page.getByRole('button', { name: 'Go' }).click();
  await expect(page.getByText(`shows ${address}`).first()).toBeVisible();
}
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

test.beforeEach(async ({ page }) => {
  await page.route('**/_/links.test/', (route) =>
    route.fulfill({ contentType: 'text/html', body: links }),
  );
  await page.goto('/?gallery=webView');
});

const frame = (page: Page) => page.frameLocator('[title=Page]');

test("exchanges messages with a page, beginning with the page's first script", async ({ page }) => {
  await show(page, 'https://links.test/');
  await expect(page.getByText(/^says/)).toHaveText(['says {"first":true}']);

  await press(page, 'Greet');
  await expect(page.getByText(/^says/).first()).toHaveText(
    'says {"name":"greet","data":{"text":"Hello \\"page\\""}}',
  );
});

test('follows links, new windows, forms and scripts, or only reports them if the app stops links', async ({
  page,
  log,
}) => {
  await show(page, 'https://links.test/');
  const addresses = {
    Root: 'https://links.test/root',
    Foreign: 'https://foreign.test/page?a=1#b',
    'New window': 'https://foreign.test/window',
    Opened: 'https://links.test/opened',
    Scripted: 'https://links.test/scripted',
    Formed: 'https://links.test/formed?a=1',
  };
  await press(page, 'Stop links');
  for (const [name, address] of Object.entries(addresses)) {
    await frame(page).getByText(name, { exact: true }).click();
    await expect(page.getByText(`shows ${address}`, { exact: true })).toBeVisible();
  }
  expect(log.all('/root')).toEqual([]);

  await press(page, 'Stop links');
  for (const [name, address] of Object.entries(addresses)) {
    await frame(page).getByText(name, { exact: true }).click();
    await expect(page.getByText(`begins ${address}`, { exact: true })).toBeVisible();
    await expect(frame(page).getByRole('heading')).toHaveText(new URL(address).host);
    await press(page, 'Back');
    await expect(frame(page).getByText('Root')).toBeVisible();
  }
  expect(page.context().pages()).toHaveLength(1);
});

test("sends the token only to the service, and ends the page's session on sign-out", async ({
  page,
  log,
}) => {
  const cookiesWithToken = async () =>
    (await page.context().cookies()).filter(({ value }) => value.includes('gallerytoken'));
  await show(page, 'https://corkel.test/terms');
  expect(log.last('/terms')?.headers).toMatchObject({
    authorization: 'Bearer gallerytoken',
    'kv-mobile-version': '1.0.0',
  });
  expect(await cookiesWithToken()).toHaveLength(1);

  await show(page, 'https://foreign.test/terms');
  expect(log.last('/terms')).toMatchObject({ host: 'foreign.test' });
  expect(log.last('/terms')?.headers).not.toHaveProperty('authorization');
  expect(log.last('/terms')?.headers).not.toHaveProperty('kv-mobile-version');

  await press(page, 'Sign out');
  await expect.poll(cookiesWithToken).toEqual([]);
});

test('shows an error in place of a page that does not load, until a reload succeeds', async ({
  page,
  service,
}) => {
  service.control.addFault({ path: '/terms', drop: 'request' });
  await page.getByLabel('Address').fill('https://corkel.test/terms');
  await press(page, 'Go');
  await expect(page.getByText('The page could not be loaded')).toBeVisible();

  service.control.reset();
  await press(page, 'Reload');
  await expect(frame(page).getByRole('heading', { name: 'Terms of service' })).toBeVisible();
  await expect(page.getByText('The page could not be loaded')).toBeHidden();
});

test('keeps the back button working when the focused page fails to load', async ({
  page,
  service,
}) => {
  await show(page, 'https://links.test/');
  service.control.addFault({ host: 'foreign.test', drop: 'request' });
  await frame(page).getByText('Foreign', { exact: true }).click();
  await expect(page.getByText('The page could not be loaded')).toBeVisible();

  await page.evaluate(() => addEventListener('keyup', ({ key }) => (document.title = key)));
  // Chromium can lose a key press right after a frame has failed to load, so press until one arrives.
  await expect(async () => {
    await page.keyboard.press('Escape');
    await expect(page).toHaveTitle('Escape', { timeout: 1000 });
  }).toPass();
});
