import { useImperativeHandle, useRef } from 'react';
import { Text, TextInput } from 'react-native';
import type { StyledTextInputProps } from './styledTextInputProps';

/** A text input that draws its text in parts of different looks. */
export function StyledTextInput({ ref, value, children, ...props }: StyledTextInputProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    isFocused: () => input.current?.isFocused() ?? false,
    setCaret: (position) => input.current?.setSelection(position, position),
  }));
  return (
    <TextInput {...props} ref={input}>
      {/* One text, even an empty one: without any child the last text would stay. */}
      <Text>{children}</Text>
    </TextInput>
  );
}
