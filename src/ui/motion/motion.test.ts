/*
 * Tests the small motion hooks on their own, without views. The accessibility settings are mocked,
 * so each test can switch reduced motion on and rerender to see how the hooks respond.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useReduceMotionEnabled } from '@/platform/accessibility';
import { useAnimatedLayout } from './useAnimatedLayout';
import { useAnimationDuration } from './useAnimationDuration';
import { usePressedState } from './usePressedState';

// The screen reader stays off, so reduced motion alone decides the outcome.
jest.mock('@/platform/accessibility', () => ({
  useReduceMotionEnabled: jest.fn(() => false),
  useScreenReaderEnabled: () => false,
}));

it('returns a duration of 0 while motion is reduced', () => {
  const { result, rerender } = renderHook(
    ({ duration }: { duration?: number }) => useAnimationDuration(duration),
    { initialProps: { duration: 500 } },
  );
  expect(result.current).toBe(500);
  // Without a duration, the default of 300 applies.
  rerender({});
  expect(result.current).toBe(300);
  jest.mocked(useReduceMotionEnabled).mockReturnValue(true);
  rerender({ duration: 500 });
  expect(result.current).toBe(0);
});

it('returns new layout animations only when the reduced-motion setting changes', () => {
  // The previous test left this mock returning true, so it must be set back first.
  jest.mocked(useReduceMotionEnabled).mockReturnValue(false);
  const { result, rerender } = renderHook(useAnimatedLayout);
  const first = result.current;
  rerender(undefined);
  // The same object must come back, or every render would hand the views new animations.
  expect(result.current).toBe(first);
  jest.mocked(useReduceMotionEnabled).mockReturnValue(true);
  rerender(undefined);
  expect(result.current.Layout).not.toBe(first.Layout);
});

it("reports whether an element is pressed, and calls the element's own handler", () => {
  const onPressIn = jest.fn();
  const { result } = renderHook(() => usePressedState({ onPressIn }));
  // The hook only passes the event on, so an empty object is enough.
  const press = {} as Parameters<typeof result.current.onPressIn>[0];
  act(() => result.current.onPressIn(press));
  expect(result.current.pressed).toBe(true);
  expect(onPressIn).toHaveBeenCalledWith(press);
  act(() => result.current.onPressOut(press));
  expect(result.current.pressed).toBe(false);
});
