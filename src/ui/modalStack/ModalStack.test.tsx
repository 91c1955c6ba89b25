/*
 * Drives the stack through its module-level functions, as other code does, and reads the result
 * from the rendered `Modal`. Fake timers hold a closing sheet in its animation until a test
 * advances them.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Modal, Text } from 'react-native';
import { dismiss, ModalStack, pop, push, reset } from './ModalStack';

const pushSheet = (name: string) => act(() => push(() => <Text>{name}</Text>));
const isOpen = () => screen.UNSAFE_getByType(Modal).props.visible;
const shown = () => isOpen() && screen.getByText(/^Sheet/).props.children;

beforeEach(() => jest.useFakeTimers());
// The stack lives outside React, so sheets left open would carry over into the next test.
afterEach(() => {
  act(reset);
  jest.useRealTimers();
});

it('shows the newest sheet, and the previous one after the newest is dismissed', () => {
  const createSheet = jest.fn();
  push(createSheet);
  expect(createSheet).not.toHaveBeenCalled(); // no `ModalStack` is mounted

  render(<ModalStack />);
  pushSheet('Sheet A');
  pushSheet('Sheet B');
  expect(shown()).toBe('Sheet B');
  act(dismiss);
  expect(shown()).toBe('Sheet A');
});

it.each([
  ['more sheets than there are', () => pop(5)],
  ['all sheets', reset],
])('closes after removing %s, without showing the sheets below', async (_, close) => {
  render(<ModalStack />);
  pushSheet('Sheet A');
  pushSheet('Sheet B');
  act(close);
  expect(shown()).toBe('Sheet B'); // still sliding out
  // Longer than the slide's default 300 ms, so the modal has finished closing by then.
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(isOpen()).toBe(false);
});
