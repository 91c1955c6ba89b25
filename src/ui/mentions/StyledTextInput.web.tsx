import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, Text, TextInput, View, type TextStyle } from 'react-native';
import { goOnHere } from '@/platform/goOnHere';
import { focusField } from '@/platform/keyboard';
import { framedInputStyle } from '../fields/framedInputStyle';
import type { StyledTextInputProps } from './styledTextInputProps';

/**
 * A browser's text field holds plain text alone. So its own text is transparent, and lies exactly over a drawn copy,
 * which wraps and scrolls like it.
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
    focus(textBehindCaret) {
      const wasFocused = input.current?.isFocused();
      focusField(input.current);
      if (wasFocused && textBehindCaret === undefined) return;
      const caret = field().value.length - (textBehindCaret ?? 0);
      field().setSelectionRange(caret, caret);
    },
    goOnHere: () => goOnHere(input.current),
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
          framedInputStyle,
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
