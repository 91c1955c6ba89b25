import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { PixelRatio } from 'react-native';
import { configuration } from '@/platform/configuration';
import { EmojiImage } from './EmojiImage';
import { ProcessedImage } from './ProcessedImage';

const layout = (width: number, height: number) => ({ nativeEvent: { layout: { width, height } } });
const source = () => screen.getByTestId('picture').props.source;

it('requests a picture once its size is known, and again only if the size changes', () => {
  const onLayout = jest.fn();
  const picture = () => (
    <ProcessedImage
      testID="picture"
      source={{ uri: 'https://a.test/b.png' }}
      processOptions={{ preset: 'avatar' }}
      onLayout={onLayout}
    />
  );
  render(picture());
  const setLayout = (width: number, height: number) =>
    fireEvent(screen.getByTestId('picture'), 'layout', layout(width, height));

  expect(source()).toBeUndefined();
  setLayout(40, 0);
  expect(source()).toBeUndefined();
  setLayout(40, 20);
  const first = source();
  expect(first.uri).toContain(`t=c_thumb,dpr_${Math.ceil(PixelRatio.get())},g_auto,h_20,w_40&`);
  setLayout(40, 20);
  screen.rerender(picture());
  expect(source()).toBe(first);
  setLayout(80, 20);
  expect(source().uri).toContain('w_80');
  expect(onLayout).toHaveBeenCalledTimes(4);
});

it('shows a bundled picture unchanged, after the layout', () => {
  render(<ProcessedImage testID="picture" source={7} />);
  expect(source()).toBeUndefined();
  fireEvent(screen.getByTestId('picture'), 'layout', layout(10, 10));
  expect(source()).toBe(7);
});

it('shows nothing if the URL is empty', () => {
  render(<ProcessedImage testID="picture" source={{ uri: '' }} />);
  fireEvent(screen.getByTestId('picture'), 'layout', layout(10, 10));
  expect(source()).toBeUndefined();
});

it('shows an emoji as a picture without its skin tone, and nothing for an empty string', async () => {
  render(<EmojiImage testID="picture" emoji="👍🏽" />);
  fireEvent(screen.getByTestId('picture'), 'layout', layout(64, 64));
  const address = encodeURIComponent(`https://${configuration.staticHost}/icons/png/1f44d.png`);
  await waitFor(() => expect(JSON.stringify(screen.toJSON())).toContain(address));
  screen.rerender(<EmojiImage emoji="" />);
  expect(screen.toJSON()).toBeNull();
});

it('shows an emoji as text if its picture fails to load, and the next emoji as a picture again', async () => {
  render(<EmojiImage testID="picture" emoji="🎨" />);
  await waitFor(() => {
    fireEvent(screen.getByTestId('picture'), 'error', { nativeEvent: {} });
    expect(screen.getByText('🎨', { includeHiddenElements: true })).toBeOnTheScreen();
  });
  screen.rerender(<EmojiImage testID="picture" emoji="👋" />);
  expect(screen.getByTestId('picture')).toBeOnTheScreen();
});
