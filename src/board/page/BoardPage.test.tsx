import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { CorkelContext } from '@/surface/corkel/CorkelContext';
import { clearExpandedPost, initialCorkelState } from '@/surface/corkel/corkelStore';
import { BoardPage } from './BoardPage';

let mockIsInBackground = false;
jest.mock('@/platform/appState', () => ({
  ...jest.requireActual('@/platform/appState'),
  isAppInBackground: () => mockIsInBackground,
  waitForActiveApp: async () => {},
}));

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
  const nativeEvent = { url, loading: false };
  fireEvent(webView(), 'loadStart', { nativeEvent });
  act(() => jest.advanceTimersByTime(40_000)); // the page loads on a slow connection
  fireEvent(webView(), 'load', { nativeEvent });
  act(() => jest.advanceTimersByTime(50)); // an error could still follow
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

it.each([
  ['without a connection', 'never asks', 'error', { code: -2 }],
  ['during an outage', 'asks the second time', 'httpError', { statusCode: 503 }],
  ['without access', 'asks the second time', 'httpError', { statusCode: 401 }],
])(
  'loads an open page again if it fails to reload itself %s, and %s',
  (_, question, event, reason) => {
    jest.spyOn(console, 'warn').mockReturnValue();
    const nativeEvent = { url, loading: true, ...reason };
    const fail = () => fireEvent(webView(), event, { nativeEvent });
    // The page is ready before its pictures have loaded.
    const open = () => {
      const data = '{"message_type":"page_ready"}';
      fireEvent(webView(), 'loadStart', { nativeEvent });
      fireEvent(webView(), 'message', { nativeEvent: { url, data } });
    };
    render(page(0));
    open();
    fail();
    expect(onRetry).toHaveBeenCalledTimes(1);

    screen.rerender(page(1));
    fail();
    expect(onRetry).toHaveBeenCalledTimes(1);

    open();
    fail();
    expect(onRetry).toHaveBeenCalledTimes(2);
    screen.rerender(page(2));
    expect(screen.queryAllByText('Try again')).toHaveLength(question === 'never asks' ? 0 : 1);
  },
);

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

it('closes the open post and asks before it reloads a page that keeps crashing', async () => {
  const dispatch = jest.fn();
  render(page(0), {
    wrapper: ({ children }) => (
      <CorkelContext value={{ ...initialCorkelState, dispatch }}>{children}</CorkelContext>
    ),
  });
  const endProcess = async ({ inBackground = false } = {}) => {
    mockIsInBackground = inBackground;
    fireEvent(webView(), 'renderProcessGone', { nativeEvent: {} });
    await act(async () => {});
    screen.rerender(page(onRetry.mock.calls.length));
  };
  await endProcess();
  // The system may also end the process each time that the user takes a photo.
  await endProcess({ inBackground: true });
  expect(screen.queryByText('Try again')).toBeNull();
  expect(dispatch).not.toHaveBeenCalled();

  await endProcess();
  expect(screen.UNSAFE_queryByType('WebView' as never)).toBeNull();
  expect(dispatch).toHaveBeenCalledWith(clearExpandedPost());
  // Each call makes the app queue its messages, such as published posts, until the next page is ready.
  expect(onRetry).toHaveBeenCalledTimes(3);
  fireEvent.press(screen.getByText('Try again'));
  screen.rerender(page(onRetry.mock.calls.length));
  expect(webView()).toBeTruthy();
});
