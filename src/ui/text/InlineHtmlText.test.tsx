import { fireEvent, render, screen } from '@testing-library/react-native';
import { InlineHtmlText } from './InlineHtmlText';

it('combines nested text styles, and opens links and mentions', () => {
  const open = jest.fn();
  const html =
    '<b><i><u><s>both</s></u></i></b> <a href="https://a.test">link</a> <span data-mentionee-username="ann">Ann</span>';
  render(<InlineHtmlText body={html} onPressUrl={open} onPressMention={open} />);

  expect(screen.getByText('both')).toHaveStyle({
    fontFamily: 'Inter-Italic',
    textDecorationLine: 'underline line-through',
  });
  screen.getAllByRole('link').forEach((link) => fireEvent.press(link));
  expect(open.mock.calls).toEqual([['https://a.test'], ['ann']]);
});

it('turns typed web addresses into links, but not numbers or sentences without a space', () => {
  const html = '<p>I like it.it took 10000000 years, see https://a.test/lava.</p>';
  render(<InlineHtmlText body={html} onPressUrl={() => {}} />);
  expect(screen.getByRole('link')).toHaveTextContent('https://a.test/lava');
});
