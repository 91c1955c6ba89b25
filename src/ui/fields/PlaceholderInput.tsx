import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { focusField } from '@/platform/keyboard';

type PlaceholderInputProps = TextInputProps & { ref?: Ref<TextInput> };

/** A line of text with a placeholder that takes the lines it needs. An input cuts its own one after the first. */
export function PlaceholderInput({ ref, ...props }: PlaceholderInputProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current!);
  return (
    <View>
      {!props.value && (
        <Text
          aria-hidden
          style={[props.style, { color: props.placeholderTextColor }]}
          // The input itself lies over the first line alone.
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
