/*
 * Captures the listeners that the hook registers and calls them directly, so no real keyboard is
 * needed.
 */
import { renderHook } from '@testing-library/react-native';
import { KeyboardEvents } from '@/platform/keyboard';
import { useKeyboardEffect } from './useKeyboardEffect';

it('reports the keyboard height until it is unmounted', () => {
  // Keyed by event name. `remove` deletes the entry, so an empty map after unmounting proves that
  // all subscriptions were removed.
  const listeners = new Map<string, (event: object) => void>();
  jest.spyOn(KeyboardEvents, 'addListener').mockImplementation((name, listener) => {
    listeners.set(name, listener as (event: object) => void);
    return { remove: () => listeners.delete(name) } as never;
  });
  const callback = jest.fn();
  const { unmount } = renderHook(() => useKeyboardEffect(callback));

  listeners.get('keyboardWillShow')!({ height: 348, duration: 250 });
  listeners.get('keyboardWillHide')!({ height: 0, duration: 200 });
  // Each event must give exactly one report, in order.
  expect(callback.mock.calls).toEqual([
    [{ targetHeight: 348, duration: 250 }],
    [{ targetHeight: 0, duration: 200 }],
  ]);

  unmount();
  expect(listeners.size).toBe(0);
});
