import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TextField, type TextFieldHandle, type TextFieldProps } from './TextField';

const input = () => screen.getByLabelText('Name');
const clearButton = () => screen.queryByRole('button', { name: 'Clear text' });
const frame = () => StyleSheet.flatten(screen.UNSAFE_getAllByType(View)[0]!.props.style);

function renderField(props: TextFieldProps = {}) {
  const onChangeText = jest.fn();
  render(<TextField accessibilityLabel="Name" onChangeText={onChangeText} {...props} />);
  return onChangeText;
}

it('shows the clear button only while there is text, and reports clearing once', () => {
  const onChangeText = renderField({
    defaultValue: 'Ann',
    value: 'Ann',
    clearButtonMode: 'when-not-empty',
  });
  fireEvent.press(clearButton()!);
  expect(onChangeText.mock.calls).toEqual([['']]);
  expect(clearButton()).toBeNull();

  fireEvent.changeText(input(), 'B');
  expect(clearButton()).toBeOnTheScreen();
  fireEvent.changeText(input(), '');
  expect(clearButton()).toBeNull();
});

it('shows the clear button when the parent component sets a text', () => {
  const withText = (value: string) => (
    <TextField accessibilityLabel="Name" value={value} clearButtonMode="when-not-empty" />
  );
  render(withText(''));
  screen.rerender(withText('Ann'));
  expect(clearButton()).toBeOnTheScreen();
  screen.rerender(withText(''));
  expect(clearButton()).toBeNull();
});

it('ignores the clear button while disabled', () => {
  const onChangeText = renderField({ value: 'Ann', clearButtonMode: 'always', disabled: true });
  fireEvent.press(clearButton()!);
  expect(onChangeText).not.toHaveBeenCalled();
});

it('does not call onChangeText when cleared through the ref', () => {
  const ref = createRef<TextFieldHandle>();
  const onChangeText = renderField({ ref, value: 'Ann', clearButtonMode: 'when-not-empty' });
  act(() => ref.current!.clear());
  expect(onChangeText).not.toHaveBeenCalled();
  expect(clearButton()).toBeNull();
});

it.each<[string, TextFieldProps, string]>([
  ['an error rather than the focus', { errorMessage: 'Wrong' }, '#E1233B'],
  ['an error without a message', { errored: true }, '#E1233B'],
  ['the focus', {}, '#742FC0'],
  ['that the field is disabled rather than an error', { disabled: true, errored: true }, '#F0EFF2'],
])('the border shows %s', (_, props, color) => {
  renderField(props);
  fireEvent(input(), 'focus');
  expect(frame().borderTopColor).toBe(color);
});

it.each<[string, TextFieldProps, string]>([
  ['as a hint if there is a placeholder', { placeholder: 'Ann' }, 'Name: '],
  [
    'before the hint of the field',
    { value: 'Ann', accessibilityHint: 'As in class' },
    'Name: As in class',
  ],
  ['as the placeholder if it equals the label', { placeholder: 'Name' }, ''],
  [
    'as a hint if text has replaced a placeholder that equals the label',
    { placeholder: 'Name', value: 'Ann' },
    'Name: ',
  ],
  ['as the label if the field contains a password', { value: 'secret', secureTextEntry: true }, ''],
])('TalkBack reads the label once: %s', (_, props, hint) => {
  renderField(props);
  expect(input().props.accessibilityHint).toBe(hint);
});

it('passes the focus state to the trailing content', () => {
  renderField({ TrailingContent: ({ focused }) => <Text>{focused ? 'typing' : 'resting'}</Text> });
  fireEvent(input(), 'focus');
  expect(screen.getByText('typing')).toBeOnTheScreen();
  fireEvent(input(), 'blur');
  expect(screen.getByText('resting')).toBeOnTheScreen();
});

it('grows with its text, unless the caller sets a height', () => {
  const grow = () =>
    fireEvent(input(), 'contentSizeChange', { nativeEvent: { contentSize: { height: 60 } } });
  renderField({ multiline: true });
  grow();
  expect(frame().height).toBe(80);

  screen.rerender(<TextField accessibilityLabel="Name" multiline className="h-24" />);
  expect(frame().height).toBe(96);

  screen.rerender(<TextField accessibilityLabel="Name" />);
  grow();
  expect(frame()).toMatchObject({ minHeight: 40 });
  expect(frame().height).toBeUndefined();
});
