import { type Ref, useState } from 'react';
import type { TextInput as PlainTextInput, TextInputProps } from 'react-native';
import { getAccessibilityHint } from '@/ui/fields/getAccessibilityHint';
import { Divider, TextInput } from '@/ui/legacy/loginControls';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';

export type FormFieldProps = TextInputProps & { label: string; ref?: Ref<PlainTextInput> };

export function FormField({ label, onFocus, ...props }: FormFieldProps) {
  const [active, setActive] = useState(false);
  return (
    <>
      <Text style={{ color: UIColor.subtext, fontSize: 14, lineHeight: 18 }}>{label}</Text>
      <TextInput
        accessibilityLabel={label}
        accessibilityHint={getAccessibilityHint({ accessibilityLabel: label, ...props })}
        {...props}
        onFocus={(event) => {
          setActive(true);
          onFocus?.(event);
        }}
        onBlur={() => setActive(false)}
      />
      <Divider active={active} />
    </>
  );
}
