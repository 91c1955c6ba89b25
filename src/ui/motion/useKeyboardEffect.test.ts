import { renderHook } from '@testing-library/react-native';
import { KeyboardEvents } from '@/platform/keyboard';
import { useKeyboardEffect } from './useKeyboardEffect';

it('tells where the keyboard goes, and nobody after the view has gone', () => {
  const listeners = new Map<string, (event: object) => void>();
  jest.spyOn(KeyboardEvents, 'addListener').mockImplementation((name, listener) => {
    listeners.set(name, listener as (event: object) => void);
    return { remove: () => listeners.delete(name) } as never;
  });
  const follow = jest.fn();
  const { unmount } = renderHook(() => useKeyboardEffect(follow));

  listeners.get('keyboardWillShow')!({ height: 348, duration: 250 });
  listeners.get('keyboardWillHide')!({ height: 0, duration: 200 });
  expect(follow.mock.calls).toEqual([
    [{ targetHeight: 348, duration: 250 }],
    [{ targetHeight: 0, duration: 200 }],
  ]);

  unmount();
  expect(listeners.size).toBe(0);
});
