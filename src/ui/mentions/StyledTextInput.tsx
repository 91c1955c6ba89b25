import { useImperativeHandle, useRef } from 'react';
import { Text, TextInput } from 'react-native';
import { goOnHere } from '@/platform/goOnHere';
import { focusField } from '@/platform/keyboard';
import type { StyledTextInputProps } from './styledTextInputProps';

/** A text input that draws its text in parts of different looks. */
export function StyledTextInput({ ref, value, children, ...props }: StyledTextInputProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({
    // The caret is in its place: Android keeps it as far from the end as it was, whatever text comes. It would carry
    // out a command for it before that text is there.
    focus: () => focusField(input.current),
    goOnHere: () => goOnHere(input.current),
  }));
  return (
    <TextInput {...props} ref={input}>
      {/* One text, even an empty one: without any child the last text would stay. */}
      <Text>{children}</Text>
    </TextInput>
  );
}
