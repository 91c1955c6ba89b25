import { act, renderHook } from '@testing-library/react-native';
import { Keyboard, type ScrollView } from 'react-native';
import { useKeyboardSpacer } from './useKeyboardSpacer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('stays where it is while the focus moves to the next field', () => {
  const listeners: Record<string, (event: object) => void> = {};
  jest.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    listeners[name] = listener as (event: object) => void;
    return { remove() {} } as never;
  });
  const area = { scrollTo: jest.fn(), scrollToEnd: jest.fn() };
  const { result } = renderHook(() => useKeyboardSpacer());
  result.current.scrollArea.current = area as unknown as ScrollView;

  const keyboard = { endCoordinates: { height: 300 } };
  const move = (name: string, milliseconds: number) =>
    act(() => {
      listeners[name]?.(keyboard);
      jest.advanceTimersByTime(milliseconds);
    });
  move('keyboardDidHide', 40);
  move('keyboardDidShow', 400);
  expect([area.scrollTo, area.scrollToEnd].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);

  move('keyboardDidHide', 400);
  expect(area.scrollTo).toHaveBeenCalledWith({ y: 0, animated: true });
});
