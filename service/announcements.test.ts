import { startTestService } from './startTestService.testing';

const { fetchJson, send } = startTestService();

const host = 'announcements.corkel-tools.test';
const key = { 'beamer-api-key': process.env.EXPO_PUBLIC_ANNOUNCEMENT_KEY! };

it('counts the announcements that a user has not seen', async () => {
  const count = '/v0/unread/count?userId=production7';
  const { url, ...unread } = await fetchJson(count, { host, headers: key });
  expect(unread.count).toBeGreaterThan(0);

  expect(await (await send(new URL(url).pathname + new URL(url).search, { host })).text()).toMatch(
    /class="container"/,
  );
  expect(await fetchJson(count, { host, headers: key })).toEqual({ url, count: 0 });
  expect((await send(count, { host })).status).toBe(401);
});
