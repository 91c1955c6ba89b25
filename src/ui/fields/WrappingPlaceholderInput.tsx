import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { focusField } from '@/platform/keyboard';

type WrappingPlaceholderInputProps = TextInputProps & { ref?: Ref<TextInput> };

/**
 * A single-line text input whose placeholder can wrap. A plain `TextInput` cuts its placeholder off after one line.
 * Always pass a `value`, because the placeholder stays visible without one.
 */
export function WrappingPlaceholderInput({ ref, ...props }: WrappingPlaceholderInputProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current!);
  return (
    <View>
      {!props.value && (
        <Text
          aria-hidden
          style={[props.style, { color: props.placeholderTextColor }]}
          // The input covers only the first line, so a press on the other lines must focus it.
          onPress={() => focusField(input.current)}
        >
          {props.placeholder}
        </Text>
      )}
      <TextInput
        {...props}
        ref={input}
        placeholderTextColor="transparent"
        style={[props.style, !props.value && styles.firstLine]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  firstLine: { position: 'absolute', top: 0, left: 0, right: 0 },
});
