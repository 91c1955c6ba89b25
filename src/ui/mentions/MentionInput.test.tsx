import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { MentionInput, type MentionInputHandle } from './MentionInput';
import { parseMentionValue } from './mentionValue';

const ann = {
  mentioneeId: 'h1',
  mentioneeUsername: 'ann',
  mentioneeDisplayName: 'Ann Lee',
  mentionType: 'user',
  mentionerId: 'h2',
};

it('searches once for the typed name, and replaces it with a mention', () => {
  jest.useFakeTimers();
  const handle = createRef<MentionInputHandle>();
  const sendQuery = jest.fn();
  let insertion = { suggestion: ann, ...parseMentionValue(''), selection: { start: 0, end: 0 } };

  function Comment() {
    const [value, setValue] = useState('');
    const { plainText, parts } = parseMentionValue(value);
    const selection = { start: plainText.length, end: plainText.length };
    insertion = { suggestion: ann, plainText, parts, selection };
    return (
      <MentionInput
        ref={handle}
        testID="comment"
        parts={parts}
        plainText={plainText}
        selection={selection}
        onChange={setValue}
        onSendMentionQuery={sendQuery}
      />
    );
  }
  render(<Comment />);
  const type = (text: string) => fireEvent.changeText(screen.getByTestId('comment'), text);
  expect(sendQuery.mock.calls).toEqual([[undefined]]);

  act(() => handle.current!.onPressSuggestion(insertion));
  expect(insertion.plainText).toBe('');

  for (const text of ['Hi @', 'Hi @a', 'Hi @an']) type(text);
  act(() => jest.advanceTimersByTime(299));
  expect(sendQuery).toHaveBeenCalledTimes(1);
  act(() => jest.advanceTimersByTime(1));
  expect(sendQuery.mock.calls.slice(1)).toEqual([['an']]);

  act(() => handle.current!.onPressSuggestion(insertion));
  expect(screen.getByText('Ann Lee')).toBeOnTheScreen();
  expect(insertion.plainText).toBe('Hi Ann Lee ');
  jest.useRealTimers();
});
