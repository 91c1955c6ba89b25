import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { BoardPage } from './BoardPage';

// The web view library's own component, as rendered in tests.
const webView = () => screen.UNSAFE_getByType('WebView' as never);
const url = 'https://corkel.test/ann/plants';

const onRetry = jest.fn();
const onMessage = jest.fn();
const page = (reloadCount: number) => (
  <BoardPage
    view={createRef()}
    url={url}
    token="secret"
    injectedHeaders={{}}
    reloadCount={reloadCount}
    onMessage={onMessage}
    onRefusal={() => {}}
    onRetry={onRetry}
  />
);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

it('offers to reload a page that sends no messages, and passes it the token again', () => {
  render(page(0));
  act(() => jest.advanceTimersByTime(9_999));
  expect(screen.queryByText('Try again')).toBeNull();
  act(() => jest.advanceTimersByTime(1));
  const first = webView();
  fireEvent.press(screen.getByText('Try again'));
  expect(onRetry).toHaveBeenCalled();

  screen.rerender(page(1));
  expect(screen.queryByText('Try again')).toBeNull();
  expect(webView()).not.toBe(first);
  expect(webView().props.source.headers).toEqual({ Authorization: 'Bearer secret' });

  const data = '{"message_type":"page_ready"}';
  fireEvent(webView(), 'message', { nativeEvent: { url, data } });
  act(() => jest.advanceTimersByTime(60_000));
  expect(screen.queryByText('Try again')).toBeNull();
});

it('ignores messages from frames of other sites', () => {
  render(page(0));
  const data = '{"message_type":"post_surface_state"}';
  for (const senderUrl of ['https://foreign.test/quiz', 'about:blank', '', url]) {
    fireEvent(webView(), 'message', { nativeEvent: { url: senderUrl, data } });
  }
  expect(onMessage.mock.calls).toEqual([[{ message_type: 'post_surface_state' }]]);
});

it("lets a board's map use the device's location", () => {
  render(page(0));
  expect(webView().props.geolocationEnabled).toBe(true);
});
