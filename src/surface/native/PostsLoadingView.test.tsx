import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PostsLoadingView } from './PostsLoadingView';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('offers to try again if the posts do not arrive', async () => {
  const retry = jest.fn();
  await render(<PostsLoadingView retry={retry} />);
  expect(screen.queryByText('Try again')).toBeNull();

  await act(() => jest.advanceTimersByTime(20_000));
  await fireEvent.press(screen.getByText('Try again'));
  expect(retry).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Try again')).toBeNull();
});
