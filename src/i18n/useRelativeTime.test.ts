import { renderHook } from '@testing-library/react-native';
import { useRelativeTime } from './useRelativeTime';

it.each([
  ['5 min. ago', 'that long ago', -330_000],
  ['now', 'just now, by a slow clock', 3_600_000],
])('says "%s" of what happened %s', (text, _, distance) => {
  const { result } = renderHook(useRelativeTime);
  expect(result.current(new Date(Date.now() + distance))).toBe(text);
});
