import { renderHook } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { Easing } from 'react-native-reanimated';
import { useKeyboardEffect } from './useKeyboardEffect';

it('tells where the keyboard goes, and nobody after the view has gone', () => {
  const listeners = new Map<string, (event: object) => void>();
  jest.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    listeners.set(name, listener as (event: object) => void);
    return { remove: () => listeners.delete(name) } as never;
  });
  const follow = jest.fn();
  const { unmount } = renderHook(() => useKeyboardEffect(follow));

  const event = { endCoordinates: { height: 300 }, duration: 250 };
  listeners.get('keyboardDidShow')!({ ...event, easing: 'easeIn' });
  listeners.get('keyboardDidHide')!({ ...event, easing: 'keyboard' });
  expect(follow.mock.calls).toEqual([
    [{ targetHeight: 300, duration: 250, easing: expect.any(Function) }],
    [{ targetHeight: 0, duration: 250, easing: Easing.linear }],
  ]);
  expect(follow.mock.calls[0][0].easing(0.5)).toBeLessThan(0.5);

  unmount();
  expect(listeners.size).toBe(0);
});
