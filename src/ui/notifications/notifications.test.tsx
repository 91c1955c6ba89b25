import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createNotificationModule } from './createNotificationModule';

const { NotificationContainer, NotificationModule } = createNotificationModule();

async function wait(milliseconds: number) {
  await act(() => jest.advanceTimersByTimeAsync(milliseconds));
}
async function show(text: string, onPress = () => {}) {
  act(() => NotificationModule.show({ text, button: { title: `Act on ${text}`, onPress } }));
  await wait(1000);
}
const shown = () => screen.queryAllByText(/^[A-Z]$/).map((text) => text.props.children);

beforeEach(() => {
  jest.useFakeTimers();
  render(<NotificationContainer />);
});
afterEach(() => jest.useRealTimers());

it('shows the newest toast on top, and each one for three seconds', async () => {
  await show('A');
  await show('B');
  expect(shown()).toEqual(['B', 'A']);
  await wait(1100);
  expect(shown()).toEqual(['B']);
  await wait(1000);
  expect(shown()).toEqual([]);
});

it('hides a toast when it is pressed, but not when its button is pressed', async () => {
  const onPress = jest.fn();
  await show('A', onPress);
  fireEvent.press(screen.getByText('Act on A'));
  expect([shown(), onPress.mock.calls.length]).toEqual([['A'], 1]);
  fireEvent.press(screen.getByText('A'));
  expect(shown()).toEqual([]);
});

it('shows a toast for its full time after the others were cleared', async () => {
  await show('A');
  act(() => NotificationModule.clear());
  await show('B');
  await wait(1900);
  expect(shown()).toEqual(['B']);
});
