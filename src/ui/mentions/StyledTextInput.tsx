import { useImperativeHandle, useRef } from 'react';
import { Text, TextInput } from 'react-native';
import { setAccessibilityFocus } from '@/platform/setAccessibilityFocus';
import { focusField } from '@/platform/keyboard';
import type { StyledTextInputProps } from './styledTextInputProps';

export function StyledTextInput({ ref, value, children, ...props }: StyledTextInputProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({
    // Don't set the caret's position here, because the native field doesn't contain the new text yet. When it receives
    // the text, Android keeps the caret at the same distance from the end, so it ends up after the new mention.
    focus: () => focusField(input.current),
    setAccessibilityFocus: () => setAccessibilityFocus(input.current),
  }));
  return (
    <TextInput {...props} ref={input}>
      {/* Always render a `Text`, even an empty one: without a child, the input would keep its previous text. */}
      <Text>{children}</Text>
    </TextInput>
  );
}
