import { request as sendPlainly } from 'node:http';
import { testService } from './testing';

const service = testService();

const volcanoes = '/walls/address:ada/volcanoes';

it('keeps what each host was sent, foreign ones included', async () => {
  await service.send(`${volcanoes}?x=1`, { host: 'foreign.test', headers: { 'x-a': 'b' } });
  expect(service.control.log).toMatchObject([
    { host: 'foreign.test', path: volcanoes, query: { x: '1' }, headers: { 'x-a': 'b' } },
  ]);
});

it('hands no secret on to a foreign host after a redirect, as a device would not', async () => {
  const headers = {
    authorization: 'Bearer token',
    'cf-access-client-secret': 'gateway',
    'x-application-agent': 'Android 3.12',
  };
  for (const redirect of ['https://riverside.corkel.test/a', 'https://foreign.test/a']) {
    service.control.addFault({ path: '/old', redirect, times: 1 });
    await fetch(service.at('/old'), { headers });
  }
  const [, own, , foreign] = service.control.log;
  expect(own).toMatchObject({ host: 'riverside.corkel.test', headers });
  expect(foreign).toMatchObject({ host: 'foreign.test' });
  expect(foreign!.headers).toHaveProperty('x-application-agent');
  expect(Object.values(foreign!.headers).join()).not.toMatch(/token|gateway/);
});

it('goes wrong on request, as often as asked', async () => {
  const { send, control } = service;
  control.addFault({ path: '/api/t*', status: 503, text: 'Bad gateway', times: 1 });
  control.addFault({ path: '/session', drop: 'request', times: 1 });

  expect(await (await send('/api/tenants')).text()).toBe('Bad gateway');
  expect((await send('/api/tenants')).status).toBe(200);
  await expect(send('/session')).rejects.toThrow();
  expect((await send('/session')).status).toBe(401);
});

it('can lose the answer to something that it did', async () => {
  const { ask, send, control } = service;
  control.addFault({ path: '/api/folders', drop: 'reply', times: 1 });
  await expect(send('/api/folders', { as: 'ada', body: { name: 'Trips' } })).rejects.toThrow();
  const { data } = await ask('/api/7/folders', { as: 'ada' });
  expect(data).toContainEqual(
    expect.objectContaining({ attributes: expect.objectContaining({ name: 'Trips' }) }),
  );
});

/** A request with the headers that only a browser sets. */
const browse = (path: string, headers: Record<string, string>) =>
  new Promise<{ status?: number; cookie?: string }>((resolve) =>
    sendPlainly(service.address + path, { headers }, (reply) => {
      reply.resume();
      const cookie = reply.headers['set-cookie']?.[0]?.split(';')[0];
      resolve({ status: reply.statusCode, cookie });
    }).end(),
  );

it('finds the host of a page behind an address that begins with "/"', async () => {
  const referer = service.at('/auth/login');
  expect(await browse('/session', { referer })).toMatchObject({ status: 401 });
  // A whole new page is the app's: a sign-in page leads back to it.
  const back = await browse('/session', { referer, 'sec-fetch-dest': 'document' });
  expect(back.status).toBe(404);
});

/** What the app does before it opens a page as this person. Completes with the browser's cookie. */
async function announcePage(username: string) {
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

it('signs the pages of a web view in, and never the app beside them', async () => {
  const frame = { 'sec-fetch-dest': 'iframe' };
  const [ada, mateo] = [await announcePage('ada'), await announcePage('mateo')];
  const open = (browser: string) => browse('/_/corkel.test/session', { ...frame, cookie: browser });
  // Two people who open the same page in the same moment each get their own.
  const { status, cookie = '' } = await open(ada);
  expect(status).toBe(200);
  expect((await open(mateo)).cookie).not.toBe(cookie);
  expect((await open(mateo)).status).toBe(401);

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
