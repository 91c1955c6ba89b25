import { QueryObserver } from '@tanstack/react-query';
import { onAppStateChange } from '@/platform/appState';
import { onReachabilityChange } from '@/platform/reachability';
import { defaultTimeLimit } from './connection/fetchAndRead';
import { NoResponseError } from './failureText';
import { freshFor, queryClient, shouldRetry } from './queryClient';
import { Refusal } from './refusal';

jest.mock('@/platform/appState', () => ({ onAppStateChange: jest.fn(() => () => {}) }));
jest.mock('@/platform/reachability', () => ({ onReachabilityChange: jest.fn(() => () => {}) }));

it.each([
  ['retries after a failed connection', new NoResponseError('unreachable'), true],
  ['retries after an error page', new NoResponseError('unreadable'), true],
  ['does not retry after a timeout', new NoResponseError('timeout'), false],
  ['does not retry after a refusal', new Refusal('Not yours.'), false],
  [
    'does not retry after an error caused by a refusal',
    new Error('403', { cause: new Refusal('Not yours.') }),
    false,
  ],
])('%s', (_, error, isRetried) => {
  expect(shouldRetry(0, error)).toBe(isRetried);
});

it('refetches when the user returns to the app or is back online', async () => {
  const [emitAppState] = jest.mocked(onAppStateChange).mock.lastCall!;
  const [emitReachability] = jest.mocked(onReachabilityChange).mock.lastCall!;
  const queryFn = jest.fn().mockResolvedValue('formats');
  queryClient.mount();
  const stop = new QueryObserver(queryClient, { queryKey: ['formats'], queryFn }).subscribe(
    () => {},
  );
  await Promise.resolve();
  const hasRefetched = async () => {
    await new Promise(setImmediate);
    const { length } = queryFn.mock.calls;
    queryFn.mockClear();
    return length === 1;
  };
  expect(await hasRefetched()).toBe(true);

  emitAppState('background');
  expect(await hasRefetched()).toBe(false);
  emitAppState('active');
  expect(await hasRefetched()).toBe(true);

  emitReachability(false);
  expect(await hasRefetched()).toBe(false);
  emitReachability(true);
  expect(await hasRefetched()).toBe(true);
  stop();
  queryClient.unmount();
});

// Android suspends the app in the background. Overdue timers run as soon as the user returns.
it('refetches when a request from before the user left the app times out', async () => {
  const [emitAppState] = jest.mocked(onAppStateChange).mock.lastCall!;
  let timeOut = () => {};
  const suspendedRequest = new Promise((_, reject) => {
    timeOut = () => reject(new NoResponseError('timeout'));
  });
  const queryFn = jest.fn().mockReturnValueOnce(suspendedRequest).mockResolvedValue('new');
  const query = { queryKey: ['recents'], queryFn, initialData: 'old', retryDelay: 0 };
  queryClient.mount();
  const observer = new QueryObserver(queryClient, query);
  const hasFinished = new Promise<void>((resolve) => {
    observer.subscribe(({ isFetching }) => isFetching || resolve());
  });

  emitAppState('background');
  emitAppState('active');
  timeOut();
  await hasFinished;
  expect(observer.getCurrentResult().data).toBe('new');
  observer.destroy();
  queryClient.unmount();
});

it('does not retry a request that was sent after the user returned, even if the clock was set back', () => {
  const [emitAppState] = jest.mocked(onAppStateChange).mock.lastCall!;
  jest.useFakeTimers();
  emitAppState('active');
  jest.advanceTimersByTime(defaultTimeLimit);
  jest.setSystemTime(0);
  const isRetried = shouldRetry(0, new NoResponseError('timeout'));
  jest.useRealTimers();
  expect(isRetried).toBe(false);
});

const staleAfterFiveSeconds = { staleTime: freshFor(5000) };

it.each([
  ['keeps', 'that has just arrived', 0, staleAfterFiveSeconds],
  ['replaces', 'that is ten seconds old', -10_000, staleAfterFiveSeconds],
  ['replaces', 'from before the clock was set back', 3_600_000, staleAfterFiveSeconds],
  ['replaces', 'from before the clock was set back if the query has no stale time', 3_600_000, {}],
])('%s a response %s', async (verb, _, age, options) => {
  const query = { queryKey: ['boards'], queryFn: async () => 'new', ...options };
  queryClient.setQueryData(query.queryKey, 'seen', { updatedAt: Date.now() + age });
  expect(await queryClient.fetchQuery(query)).toBe(verb === 'keeps' ? 'seen' : 'new');
});
