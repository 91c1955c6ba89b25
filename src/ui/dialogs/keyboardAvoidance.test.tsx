import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet, View } from 'react-native';
import { KeyboardEvents } from 'react-native-keyboard-controller';
import { KeyboardStateProvider } from '@/core/keyboard/KeyboardStateProvider';
import { BottomDrawerModal } from '../drawers/BottomDrawerModal';
import { PanelContainer } from '../legacy/PanelContainer';
import { CenterBoxModal } from './CenterBoxModal';

/** Simulates a keyboard event of the device. */
const reportKeyboard = (event: string, height: number) =>
  act(async () => {
    for (const [name, listener] of jest.mocked(KeyboardEvents.addListener).mock.calls) {
      if (name === event) listener({ height, duration: 200 } as Parameters<typeof listener>[0]);
    }
    await jest.advanceTimersByTimeAsync(500);
  });

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

it.each([
  ['moves up for the keyboard', true, 300],
  ['does not move for the keyboard', false, 0],
])('a centred box %s', async (_, shouldMoveWithKeyboard, coveredHeight) => {
  render(
    <KeyboardStateProvider>
      <CenterBoxModal visible onDismiss={() => {}} {...{ shouldMoveWithKeyboard }} />
    </KeyboardStateProvider>,
  );
  const box = () => screen.UNSAFE_getAllByProps({ accessibilityRole: 'alert' }).at(-1)!;
  const top = () => StyleSheet.flatten(box().props.style).transform[0].translateY;
  fireEvent(box(), 'layout', { nativeEvent: { layout: { width: 300, height: 200 } } });
  await act(() => jest.advanceTimersByTimeAsync(2000));
  const middle = (Dimensions.get('window').height - 16 - 200) / 2;
  expect(top()).toBeCloseTo(middle);

  await reportKeyboard('keyboardWillShow', 300);
  expect(top()).toBeCloseTo(middle - coveredHeight / 2);
  await reportKeyboard('keyboardWillHide', 300);
  expect(top()).toBeCloseTo(middle);
});

it('a bottom drawer moves above the keyboard', async () => {
  render(
    <KeyboardStateProvider>
      <BottomDrawerModal visible onDismiss={() => {}} />
    </KeyboardStateProvider>,
  );
  const drawer = () => screen.UNSAFE_getAllByProps({ accessibilityViewIsModal: true }).at(-1)!;
  const bottom = () => StyleSheet.flatten(drawer().props.style).bottom;
  const initialBottom = bottom();

  await reportKeyboard('keyboardWillShow', 300);
  expect(bottom()).toBeCloseTo(initialBottom + 300);
});

it('a panel ends above the keyboard', async () => {
  render(
    <KeyboardStateProvider>
      <PanelContainer title="Members">
        <View testID="list" />
      </PanelContainer>
    </KeyboardStateProvider>,
  );
  const room = () => StyleSheet.flatten(screen.getByTestId('list').parent!.parent!.props.style);
  await reportKeyboard('keyboardWillShow', 300);
  expect(room()).toMatchObject({ flex: 1, paddingBottom: 300 });
});
