import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, StatusBar, StyleSheet } from 'react-native';
import { KeyboardEvents } from 'react-native-keyboard-controller';
import { KeyboardStateProvider } from '@/core/keyboard/KeyboardStateProvider';
import { CenterBoxModal } from './CenterBoxModal';

/** What the native side would report. */
const reportKeyboard = (event: string, height: number) =>
  act(async () => {
    for (const [name, listener] of jest.mocked(KeyboardEvents.addListener).mock.calls) {
      if (name === event) listener({ height, duration: 200 } as Parameters<typeof listener>[0]);
    }
    await jest.advanceTimersByTimeAsync(500);
  });

it.each([
  ['makes room for the keyboard', true, 300],
  ['stays behind the keyboard', false, 0],
])('a centred box that %s', async (_, shouldMoveWithKeyboard, covered) => {
  jest.useFakeTimers();
  render(
    <KeyboardStateProvider>
      <CenterBoxModal visible onDismiss={() => {}} {...{ shouldMoveWithKeyboard }} />
    </KeyboardStateProvider>,
  );
  const box = () => screen.UNSAFE_getAllByProps({ accessibilityRole: 'alert' }).at(-1)!;
  const top = () => StyleSheet.flatten(box().props.style).transform[0].translateY;
  fireEvent(box(), 'layout', { nativeEvent: { layout: { width: 300, height: 200 } } });
  await act(() => jest.advanceTimersByTimeAsync(2000));
  const middle = (Dimensions.get('window').height - StatusBar.currentHeight! - 16 - 200) / 2;
  expect(top()).toBeCloseTo(middle);

  await reportKeyboard('keyboardWillShow', 300);
  expect(top()).toBeCloseTo(middle - covered / 2);
  await reportKeyboard('keyboardWillHide', 300);
  expect(top()).toBeCloseTo(middle);
  jest.useRealTimers();
});
