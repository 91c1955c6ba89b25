import type { Ref } from 'react';
import type { TextInput as PlainTextInput, TextInputProps } from 'react-native';
import { getAccessibilityHint } from '@/ui/fields/getAccessibilityHint';
import { useFocusedState } from '@/ui/fields/useFocusedState';
import { Divider, TextInput } from '@/ui/legacy/loginControls';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';

export type FormFieldProps = TextInputProps & { label: string; ref?: Ref<PlainTextInput> };

export function FormField({ label, ...props }: FormFieldProps) {
  const [active, focusHandlers] = useFocusedState(props);
  return (
    <>
      <Text style={{ color: UIColor.subtext, fontSize: 14, lineHeight: 18 }}>{label}</Text>
      <TextInput
        accessibilityLabel={label}
        accessibilityHint={getAccessibilityHint({ accessibilityLabel: label, ...props })}
        {...props}
        {...focusHandlers}
      />
      <Divider active={active} />
    </>
  );
}
