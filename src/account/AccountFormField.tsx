import { TextField, type TextFieldProps } from '@/ui/fields/TextField';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

type LabeledFormFieldProps = TextFieldProps & {
  label: string;
  /** Adds an asterisk to the label. Screen readers skip it, so also mention it in `accessibilityLabel`. */
  required?: boolean;
};

/** Screen readers skip the visible label, because they read the field's own. */
export const LabeledFormField = ({ label, required = false, ...props }: LabeledFormFieldProps) => (
  <View className="gap-2">
    <AppText variant="body-bold" aria-hidden>
      {required ? `${label} *` : label}
    </AppText>
    <TextField accessibilityLabel={label} {...props} />
  </View>
);
