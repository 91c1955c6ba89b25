import { renderHook } from '@testing-library/react-native';
import { useRelativeTime } from './useRelativeTime';

it.each([
  ['5 min. ago', 'in the past', -330_000],
  ['now', 'in the future because the clock is slow', 3_600_000],
])('returns "%s" for an event %s', (text, _, distance) => {
  const { result } = renderHook(useRelativeTime);
  expect(result.current(new Date(Date.now() + distance))).toBe(text);
});
