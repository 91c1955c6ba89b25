import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { WaitingForPosts } from './WaitingForPosts';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('posts that do not come can be asked for again', async () => {
  const retry = jest.fn();
  await render(<WaitingForPosts retry={retry} />);
  expect(screen.queryByText('Try again')).toBeNull();

  await act(() => jest.advanceTimersByTime(20_000));
  await fireEvent.press(screen.getByText('Try again'));
  expect(retry).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Try again')).toBeNull();
});
