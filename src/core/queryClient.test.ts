import { QueryObserver } from '@tanstack/react-query';
import { onAppStateChange } from '@/platform/appState';
import { onReachabilityChange } from '@/platform/reachability';
import { NoAnswer } from './failureText';
import { freshFor, queryClient, retry } from './queryClient';
import { Refusal } from './refusal';

jest.mock('@/platform/appState', () => ({ onAppStateChange: jest.fn(() => () => {}) }));
jest.mock('@/platform/reachability', () => ({ onReachabilityChange: jest.fn(() => () => {}) }));

it.each([
  ['no connection', new NoAnswer('unreachable'), true],
  ['a page that tells of an outage', new NoAnswer('unreadable'), true],
  ['half a minute of silence', new NoAnswer('late'), false],
  ['a refusal', new Refusal('Not yours.'), false],
  ['a refusal in a report', new Error('403', { cause: new Refusal('Not yours.') }), false],
])('after %s it asks again: %3$s', (_, error, isWorthIt) => {
  expect(retry(0, error)).toBe(isWorthIt);
});

it('asks anew when the person or the network comes back', async () => {
  const [tellAppState] = jest.mocked(onAppStateChange).mock.lastCall!;
  const [tellReachability] = jest.mocked(onReachabilityChange).mock.lastCall!;
  const queryFn = jest.fn().mockResolvedValue('formats');
  queryClient.mount();
  const stop = new QueryObserver(queryClient, { queryKey: ['formats'], queryFn }).subscribe(
    () => {},
  );
  await Promise.resolve();
  const isAskedAgain = async () => {
    await new Promise(setImmediate);
    const { length } = queryFn.mock.calls;
    queryFn.mockClear();
    return length === 1;
  };
  expect(await isAskedAgain()).toBe(true);

  tellAppState('background');
  expect(await isAskedAgain()).toBe(false);
  tellAppState('active');
  expect(await isAskedAgain()).toBe(true);

  tellReachability(false);
  expect(await isAskedAgain()).toBe(false);
  tellReachability(true);
  expect(await isAskedAgain()).toBe(true);
  stop();
  queryClient.unmount();
});

const aWhile = { staleTime: freshFor(5000) };

it.each([
  ['keeps', 'of this moment', 0, aWhile],
  ['replaces', 'of ten seconds ago', -10_000, aWhile],
  ['replaces', 'that came before the clock was set back', 3_600_000, aWhile],
  ['replaces', 'that came before that and is never fresh', 3_600_000, {}],
])('%s an answer %s', async (verb, _, age, options) => {
  const query = { queryKey: ['boards'], queryFn: async () => 'new', ...options };
  queryClient.setQueryData(query.queryKey, 'seen', { updatedAt: Date.now() + age });
  expect(await queryClient.fetchQuery(query)).toBe(verb === 'keeps' ? 'seen' : 'new');
});
