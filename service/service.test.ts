/*
 * Tests the service over real HTTP: its request log, the faults that tests can inject, and the
 * sessions of web views. The tests share one service that is reset before each of them, so
 * positions in the log count from the test's own first request. Most requests use send, which puts
 * the target host into the path. The browser tests use browse instead and pass cookies on by hand,
 * because nothing here stores them.
 */
import { request as sendPlainly } from 'node:http';
import { startTestService } from './startTestService.testing';

const service = startTestService();

const volcanoes = '/walls/address:ada/volcanoes';

it('logs the requests to all hosts, including third-party ones', async () => {
  // The request goes to the local service under "/_/foreign.test/", so it doesn't leave the
  // machine. The array comparison also checks the length: exactly one entry was logged.
  await service.send(`${volcanoes}?x=1`, { host: 'foreign.test', headers: { 'x-a': 'b' } });
  expect(service.control.log).toMatchObject([
    { host: 'foreign.test', path: volcanoes, query: { x: '1' }, headers: { 'x-a': 'b' } },
  ]);
});

it('drops secret headers after a redirect to a third-party host, as a device does', async () => {
  const headers = {
    authorization: 'Bearer token',
    'cf-access-client-secret': 'gateway',
    'x-application-agent': 'Android 3.12',
  };
  for (const redirect of ['https://riverside.corkel.test/a', 'https://foreign.test/a']) {
    service.control.addFault({ path: '/old', redirect, times: 1 });
    // Plain fetch follows the redirect, which send would return unfollowed.
    await fetch(service.at('/old'), { headers });
  }
  // Each round logs two requests, the one for "/old" and the redirected one. The log is therefore
  // old, own, old, foreign, and the second and fourth count.
  const [, own, , foreign] = service.control.log;
  expect(own).toMatchObject({ host: 'riverside.corkel.test', headers });
  expect(foreign).toMatchObject({ host: 'foreign.test' });
  expect(foreign!.headers).toHaveProperty('x-application-agent');
  // Searches the values instead of the header names, so a secret would be noticed under any name.
  // The check above shows that harmless headers do survive.
  expect(Object.values(foreign!.headers).join()).not.toMatch(/token|gateway/);
});

it('causes a fault only as many times as requested', async () => {
  const { send, control } = service;
  control.addFault({ path: '/api/t*', status: 503, text: 'Bad gateway', times: 1 });
  control.addFault({ path: '/session', drop: 'request', times: 1 });

  // The pattern "/api/t*" covers this path. The second request gets the real reply because the
  // single use is spent.
  expect(await (await send('/api/tenants')).text()).toBe('Bad gateway');
  expect((await send('/api/tenants')).status).toBe(200);
  await expect(send('/session')).rejects.toThrow();
  // 401 is the route's own answer to a request without a user, so the service is reachable again.
  expect((await send('/session')).status).toBe(401);
});

it('drops the reply to a request that it has handled', async () => {
  const { fetchJson, send, control } = service;
  control.addFault({ path: '/api/folders', drop: 'reply', times: 1 });
  await expect(send('/api/folders', { as: 'ada', body: { name: 'Trips' } })).rejects.toThrow();
  // The sender saw only a failure, so reading the folders is the way to prove that the request
  // took effect.
  const { data } = await fetchJson('/api/7/folders', { as: 'ada' });
  expect(data).toContainEqual(
    expect.objectContaining({ attributes: expect.objectContaining({ name: 'Trips' }) }),
  );
});

/** Sends a request with headers that only browsers set. */
const browse = (path: string, headers: Record<string, string>) =>
  new Promise<{ status?: number; cookie?: string }>((resolve) =>
    sendPlainly(service.address + path, { headers }, (reply) => {
      // Discards the body. An unread reply would keep its connection occupied.
      reply.resume();
      // Keeps the name and value without the attributes: "a=b; Path=/" becomes "a=b". The result
      // is undefined if no cookie was set.
      const cookie = reply.headers['set-cookie']?.[0]?.split(';')[0];
      resolve({ status: reply.statusCode, cookie });
    }).end(),
  );

it('adds the host of the page to a URL that starts with "/"', async () => {
  const referer = service.at('/auth/login');
  // 401 comes from the session route, which shows that the host was taken from the referer.
  expect(await browse('/session', { referer })).toMatchObject({ status: 401 });
  // If the browser opens the URL as a page, it belongs to the app, because sign-in pages redirect to such URLs.
  const back = await browse('/session', { referer, 'sec-fetch-dest': 'document' });
  // The test service has no app folder, so a URL that belongs to the app ends in 404.
  expect(back.status).toBe(404);
});

/** Sends the headers for a web view's page to the service, as the app does before it opens the page. */
async function sendPageHeaders(username: string) {
  const { headers } = await fetch(`${service.address}/_web_view`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({
      url: 'https://corkel.test/session',
      headers: { Authorization: `Bearer ${await service.signIn(username)}` },
    }),
  });
  return headers.get('set-cookie')!.split(';')[0]!;
}

it('signs in the pages of a web view, but never the app around them', async () => {
  const frame = { 'sec-fetch-dest': 'iframe' };
  const [ada, mateo] = [await sendPageHeaders('ada'), await sendPageHeaders('mateo')];
  const open = (browser: string) => browse('/_/corkel.test/session', { ...frame, cookie: browser });
  // Two users can open the same page at the same time, and each is signed in as themselves.
  const { status, cookie = '' } = await open(ada);
  expect(status).toBe(200);
  expect((await open(mateo)).cookie).not.toBe(cookie);
  // The previous line already opened the page with this cookie, and it works for one opening only.
  // Swapping the two lines would break the test.
  expect((await open(mateo)).status).toBe(401);

  // The address stays the same in all rows. The cookie counts for a frame or for a request from a
  // page below "/_/", but not for one from the app's own address.
  const later = [
    ['the next page', { ...frame, cookie }, 200],
    ['a request of a page', { referer: service.at('/ada/volcanoes'), cookie }, 200],
    ['the app', { referer: `${service.address}/`, cookie }, 401],
    ['a page without the session', frame, 401],
  ] as const;
  for (const [, headers, expected] of later) {
    expect((await browse('/_/corkel.test/session', headers)).status).toBe(expected);
  }
});
