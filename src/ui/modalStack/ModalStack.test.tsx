import { act, render, screen } from '@testing-library/react-native';
import { Modal, Text } from 'react-native';
import { dismiss, ModalStack, pop, push, reset } from './ModalStack';

const pushSheet = (name: string) => act(() => push(() => <Text>{name}</Text>));
const isOpen = () => screen.UNSAFE_getByType(Modal).props.visible;
const shown = () => isOpen() && screen.getByText(/^Sheet/).props.children;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  act(reset);
  jest.useRealTimers();
});

it('shows the newest sheet, and the one beneath after it has gone', () => {
  const createSheet = jest.fn();
  push(createSheet);
  expect(createSheet).not.toHaveBeenCalled(); // nothing could show it

  render(<ModalStack />);
  pushSheet('Sheet A');
  pushSheet('Sheet B');
  expect(shown()).toBe('Sheet B');
  act(dismiss);
  expect(shown()).toBe('Sheet A');
});

it.each([
  ['more than there are', () => pop(5)],
  ['all', reset],
])('closes after %s were taken away, without showing those beneath', async (_, close) => {
  render(<ModalStack />);
  pushSheet('Sheet A');
  pushSheet('Sheet B');
  act(close);
  expect(shown()).toBe('Sheet B'); // on its way out
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(isOpen()).toBe(false);
});
