/*
 * Checks the analytics functions together with the real client, replacing `fetch`, so the
 * expectations are about the JSON bodies that are posted. Before each test the client is started
 * again, and the requests this causes are dropped from the mock.
 */
import { AppState } from 'react-native';
import { productAnalytics } from './productAnalytics';

/**
 * These can be called without their object because they don't use `this`.
 */
const { trackEvent, trackScreen, trackUser, reset } = productAnalytics;
/**
 * A timer without delay fires after the promise callbacks that are already queued, which lets the
 * mocked requests follow one another.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

const post = jest.fn();
const sent = () => post.mock.calls.map(([, { body }]) => JSON.parse(body));

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.clearAllMocks();
  post.mockResolvedValue({ status: 200 });
  globalThis.fetch = post;
  productAnalytics.initialize();
  await settled();
  post.mockClear();
});

it('sends events in order with their user, and removes the user on reset', async () => {
  jest.spyOn(Date, 'now').mockReturnValue(1_790_000_000_000);
  void trackUser({ id: 7, created_at: '2020-01-01T00:00:00Z', tenant_id: 1 });
  // An empty name is skipped, so six calls with a user, screen or event name lead to only five
  // bodies.
  trackScreen('');
  trackScreen('DashboardContainer');
  trackEvent('Board opened');
  reset();
  trackScreen('WelcomeScreen');
  await settled();

  const traits = {
    userCreatedAt: '2020-01-01T00:00:00Z',
    tenantId: '1',
    userAge: 1_790_000_000_000,
    userId: '7',
  };
  expect(sent()).toMatchObject([
    { type: 'identify', userId: '7', traits, writeKey: 'development-analytics-key' },
    { type: 'screen', userId: '7', name: 'DashboardContainer' },
    { type: 'track', userId: '7', name: 'Board opened', properties: {} },
    { type: 'reset', userId: '7' },
    { type: 'screen', name: 'WelcomeScreen' },
  ]);
  // `toMatchObject` ignores additional properties, so it wouldn't notice a user that is still
  // present after the reset.
  expect(sent()[4].userId).toBeUndefined();
});

it('reports immediately that the app is in the background, where timers do not run', async () => {
  const emitAppState = jest.mocked(AppState.addEventListener).mock.lastCall![1];
  jest.useFakeTimers();
  emitAppState('background');
  // Lets promise callbacks run but no timer, so the event must have been posted without waiting
  // for one.
  await Promise.resolve();
  expect(sent()).toMatchObject([{ type: 'track', name: 'Application Backgrounded' }]);
  jest.useRealTimers();
  // Returns the client to the foreground, so that the next test doesn't start in the background.
  emitAppState('active');
  await settled();
});

it.each([
  ['cannot be sent', () => Promise.reject(new TypeError('Network request failed'))],
  ['gets no response', () => new Promise(() => {})],
])('warns once when an event %s, and sends it before the next', async (_, reply) => {
  jest.useFakeTimers();
  // Only the first attempt fails. The event `one` is therefore posted twice, and its second
  // attempt must precede `two`.
  post.mockImplementationOnce(reply);
  trackEvent('one');
  await jest.advanceTimersByTimeAsync(30_000);
  expect(console.warn).toHaveBeenCalledTimes(1);

  trackEvent('two');
  await jest.advanceTimersByTimeAsync(0);
  expect(sent().map(({ name }) => name)).toEqual(['one', 'one', 'two']);
  expect(console.warn).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
