import { renderHook } from '@testing-library/react-native';
import { useFocusAtFirst } from './useFocusAtFirst';

it('waits until the keyboard can come, and asks for none when the field has gone', () => {
  jest.useFakeTimers();
  const field = { current: { focus: jest.fn() } };
  renderHook(() => useFocusAtFirst(field, true)).unmount();
  jest.runAllTimers();
  expect(field.current.focus).not.toHaveBeenCalled();

  renderHook(() => useFocusAtFirst(field, true));
  jest.advanceTimersByTime(100);
  expect(field.current.focus).not.toHaveBeenCalled();
  jest.runAllTimers();
  expect(field.current.focus).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
