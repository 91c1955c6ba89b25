import { TextField, type TextFieldProps } from '@/ui/fields/TextField';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

type LabeledFormFieldProps = TextFieldProps & {
  label: string;
  /** Adds an asterisk to the label. Screen readers don't read it, so add "(required)" to `accessibilityLabel`. */
  required?: boolean;
};

/** Hides the visible label from screen readers, because they already read the field's `accessibilityLabel`. */
export const LabeledFormField = ({ label, required = false, ...props }: LabeledFormFieldProps) => (
  <View className="gap-2">
    <AppText variant="body-bold" aria-hidden>
      {required ? `${label} *` : label}
    </AppText>
    <TextField accessibilityLabel={label} {...props} />
  </View>
);
