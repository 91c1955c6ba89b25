import type { Ref } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';

type PlaceholderInputProps = TextInputProps & { ref?: Ref<TextInput> };

/** A line of text with a placeholder that takes the lines it needs. An input cuts its own one after the first. */
export const PlaceholderInput = (props: PlaceholderInputProps) => (
  <View>
    {!props.value && (
      <Text aria-hidden style={[props.style, { color: props.placeholderTextColor }]}>
        {props.placeholder}
      </Text>
    )}
    <TextInput
      {...props}
      placeholderTextColor="transparent"
      style={[props.style, !props.value && styles.firstLine]}
    />
  </View>
);

const styles = StyleSheet.create({
  firstLine: { position: 'absolute', top: 0, left: 0, right: 0 },
});
