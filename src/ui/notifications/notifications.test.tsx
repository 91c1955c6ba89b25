import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createNotificationModule } from './createNotificationModule';

const { NotificationContainer, NotificationModule } = createNotificationModule();

async function pass(milliseconds: number) {
  await act(() => jest.advanceTimersByTimeAsync(milliseconds));
}
async function show(text: string, onPress = () => {}) {
  act(() => NotificationModule.show({ text, button: { title: `Act on ${text}`, onPress } }));
  await pass(1000);
}
const shown = () => screen.queryAllByText(/^[A-Z]$/).map((text) => text.props.children);

beforeEach(() => {
  jest.useFakeTimers();
  render(<NotificationContainer />);
});
afterEach(() => jest.useRealTimers());

it('the newest toast is on top, and each stays for three seconds of its own', async () => {
  await show('A');
  await show('B');
  expect(shown()).toEqual(['B', 'A']);
  await pass(1100);
  expect(shown()).toEqual(['B']);
  await pass(1000);
  expect(shown()).toEqual([]);
});

it('a press hides a toast, a press on its button only acts', async () => {
  const act = jest.fn();
  await show('A', act);
  fireEvent.press(screen.getByText('Act on A'));
  expect([shown(), act.mock.calls.length]).toEqual([['A'], 1]);
  fireEvent.press(screen.getByText('A'));
  expect(shown()).toEqual([]);
});

it('a toast shown after the others were cleared has its full time', async () => {
  await show('A');
  act(() => NotificationModule.clear());
  await show('B');
  await pass(1900);
  expect(shown()).toEqual(['B']);
});
