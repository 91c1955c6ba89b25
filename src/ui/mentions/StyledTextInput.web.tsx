import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, Text, TextInput, View, type TextStyle } from 'react-native';
import { setAccessibilityFocus } from '@/platform/setAccessibilityFocus';
import { focusField } from '@/platform/keyboard';
import { inputResetStyle } from '../fields/inputResetStyle';
import type { StyledTextInputProps } from './styledTextInputProps';

/**
 * A text field with styled text. Browsers support only plain text in text fields, so this hides the text of the field
 * and shows a styled copy behind it, which wraps and scrolls in the same way.
 */
export function StyledTextInput({
  ref,
  value,
  children,
  style,
  multiline,
  ...props
}: StyledTextInputProps) {
  const input = useRef<TextInput>(null);
  const copy = useRef<Text>(null);
  const field = () => input.current as unknown as HTMLTextAreaElement;

  useImperativeHandle(ref, () => ({
    focus(charactersAfterCaret) {
      const wasFocused = input.current?.isFocused();
      focusField(input.current);
      if (wasFocused && charactersAfterCaret === undefined) return;
      const caret = field().value.length - (charactersAfterCaret ?? 0);
      field().setSelectionRange(caret, caret);
    },
    setAccessibilityFocus: () => setAccessibilityFocus(input.current),
  }));

  function scrollCopy() {
    const { scrollLeft: left, scrollTop: top } = field();
    (copy.current as unknown as HTMLElement).scrollTo({ left, top });
  }

  const { color, ...textStyle } = StyleSheet.flatten(style) ?? {};
  return (
    <View style={styles.frame}>
      <Text
        ref={copy}
        aria-hidden
        style={[textStyle, { color }, styles.copy, !multiline && styles.singleLine]}
      >
        {children}
      </Text>
      <TextInput
        {...props}
        ref={input}
        value={value}
        multiline={multiline}
        style={[
          textStyle,
          inputResetStyle,
          { color: 'transparent', caretColor: color } as TextStyle,
        ]}
        onScroll={scrollCopy}
      />
    </View>
  );
}

const styles = {
  frame: { flexGrow: 1, flexShrink: 1 },
  copy: { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' },
  singleLine: { whiteSpace: 'pre' } as TextStyle,
} as const;
