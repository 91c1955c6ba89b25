import { TextField, type TextFieldProps } from '@/ui/fields/TextField';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

type LabeledFormFieldProps = TextFieldProps & {
  label: string;
  /**
   * Marks the field as required with an asterisk. Screen readers skip it, so add "(required)" to `accessibilityLabel`.
   */
  required?: boolean;
};

/**
 * A text field with its label above it. The visible label is hidden from screen readers, because they already read the
 * field's `accessibilityLabel`.
 */
export const LabeledFormField = ({ label, required = false, ...props }: LabeledFormFieldProps) => (
  <View className="gap-2">
    <AppText variant="body-bold" aria-hidden>
      {required ? `${label} *` : label}
    </AppText>
    <TextField accessibilityLabel={label} {...props} />
  </View>
);
