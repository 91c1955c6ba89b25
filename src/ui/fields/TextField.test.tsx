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

it('offers to clear what is there, and tells the caller once', () => {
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

it('offers to clear what its owner has put there', () => {
  const withText = (value: string) => (
    <TextField accessibilityLabel="Name" value={value} clearButtonMode="when-not-empty" />
  );
  render(withText(''));
  screen.rerender(withText('Ann'));
  expect(clearButton()).toBeOnTheScreen();
  screen.rerender(withText(''));
  expect(clearButton()).toBeNull();
});

it('is not cleared while it is disabled', () => {
  const onChangeText = renderField({ value: 'Ann', clearButtonMode: 'always', disabled: true });
  fireEvent.press(clearButton()!);
  expect(onChangeText).not.toHaveBeenCalled();
});

it('is cleared by its handle without a word to the caller', () => {
  const ref = createRef<TextFieldHandle>();
  const onChangeText = renderField({ ref, value: 'Ann', clearButtonMode: 'when-not-empty' });
  act(() => ref.current!.clear());
  expect(onChangeText).not.toHaveBeenCalled();
  expect(clearButton()).toBeNull();
});

it.each<[string, TextFieldProps, string]>([
  ['a message before the focus', { errorMessage: 'Wrong' }, '#E1233B'],
  ['an error without a message', { errored: true }, '#E1233B'],
  ['the focus', {}, '#742FC0'],
  ['being disabled before all', { disabled: true, errored: true }, '#F0EFF2'],
])('its border shows %s', (_, props, color) => {
  renderField(props);
  fireEvent(input(), 'focus');
  expect(frame().borderTopColor).toBe(color);
});

it.each<[string, TextFieldProps, string]>([
  ['a sample hides it', { placeholder: 'Ann' }, 'Name: '],
  ['there is more to say', { value: 'Ann', accessibilityHint: 'As in class' }, 'Name: As in class'],
  ['the placeholder says it', { placeholder: 'Name' }, ''],
  ['a text has taken the place of that', { placeholder: 'Name', value: 'Ann' }, 'Name: '],
  ['a password is kept from it', { value: 'secret', secureTextEntry: true }, ''],
])('Android hears its name once where %s', (_, props, hint) => {
  renderField(props);
  expect(input().props.accessibilityHint).toBe(hint);
});

it('tells its trailing content about the focus', () => {
  renderField({ TrailingContent: ({ focused }) => <Text>{focused ? 'typing' : 'resting'}</Text> });
  fireEvent(input(), 'focus');
  expect(screen.getByText('typing')).toBeOnTheScreen();
  fireEvent(input(), 'blur');
  expect(screen.getByText('resting')).toBeOnTheScreen();
});

it('grows with several lines, unless its caller fixes the height', () => {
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
