import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { openInOtherApp } from '@/core/openInOtherApp';
import { ExpandedPostBodyView } from './ExpandedPostBodyView';

jest.mock('@/core/openInOtherApp', () => ({ openInOtherApp: jest.fn() }));

const frameUrl = 'https://corkel.test/ada/volcanoes/frames/body/7';

const page = () => screen.UNSAFE_getByType('WebView' as never).props;

async function open() {
  render(<ExpandedPostBodyView frameUrl={frameUrl} />);
  await waitFor(page);
}

it('has the height that its web page reports, and ignores other messages', async () => {
  await open();
  const height = () => StyleSheet.flatten(screen.root.props.style).height;
  const sendMessage = (text: string) =>
    act(() => page().onMessage({ nativeEvent: { data: text } }));
  const reportHeight = (value: unknown) =>
    sendMessage(
      JSON.stringify({ message_type: 'body_height_updated', payload: { height: value } }),
    );

  expect(height()).toBe(0);
  reportHeight(300);
  for (const text of ['undefined', 'null', '{"message_type":"page_ready"}']) sendMessage(text);
  reportHeight('900');
  expect(height()).toBe(300);
  reportHeight(120);
  expect(height()).toBe(120);
});

it('offers to try again if the text fails to load', async () => {
  await open();
  act(() => page().onError({ nativeEvent: { url: frameUrl } }));
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  await waitFor(page);
});

it.each([
  [{ url: frameUrl }, true, false],
  [{ url: 'about:blank' }, false, false],
  [{ url: 'https://museum.example.org/' }, false, true],
  [{ url: 'mailto:ada@corkel.test' }, false, true],
  [{ url: 'intent://anything' }, false, false],
  [{ url: 'https://films.test/embed', isTopFrame: false }, true, false],
])(
  'handles a request for %j (loads in the frame: %s, opens outside the app: %s)',
  async (request, isFollowed, isOpened) => {
    jest.mocked(openInOtherApp).mockClear();
    await open();
    expect(page().onShouldStartLoadWithRequest(request)).toBe(isFollowed);
    expect(jest.mocked(openInOtherApp).mock.calls).toEqual(isOpened ? [[request.url]] : []);
  },
);
