import { getPingDetail, type PingStatus } from './pingStatus';

it.each<[PingStatus, string]>([
  [{ kind: 'pinging' }, 'Attempting to ping corkel.test…'],
  [{ kind: 'stable', lastPing: 9_600 }, 'Last ping 0 seconds ago.'],
  [{ kind: 'stable', lastPing: 9_000 }, 'Last ping 1 second ago.'],
  [{ kind: 'stable', lastPing: 8_400 }, 'Last ping 2 seconds ago.'],
  // The screen updates its current time only once a second, so a new ping can be later than this time.
  [{ kind: 'stable', lastPing: 10_900 }, 'Last ping 0 seconds ago.'],
  [{ kind: 'unreachable' }, 'Last ping to corkel.test failed.'],
  [
    { kind: 'unreachable', error: new TypeError('Failed to fetch') },
    'Error: TypeError: Failed to fetch',
  ],
])('describes the ping status %j as "%s"', (status, text) => {
  expect(getPingDetail(status, 'corkel.test', 10_000)).toBe(text);
});
