import { renderHook } from '@testing-library/react-native';
import { useAutoFocus } from './useAutoFocus';

it('focuses the field after a delay, unless the field has been unmounted', () => {
  jest.useFakeTimers();
  const field = { current: { focus: jest.fn() } };
  renderHook(() => useAutoFocus(field, true)).unmount();
  jest.runAllTimers();
  expect(field.current.focus).not.toHaveBeenCalled();

  renderHook(() => useAutoFocus(field, true));
  jest.advanceTimersByTime(100);
  expect(field.current.focus).not.toHaveBeenCalled();
  jest.runAllTimers();
  expect(field.current.focus).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
