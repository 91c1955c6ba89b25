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
