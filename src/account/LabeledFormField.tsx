import { TextField, type TextFieldProps } from '@/ui/fields/TextField';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

type LabeledFormFieldProps = TextFieldProps & {
  label: string;
  /** Marks the label with a star. */
  required?: boolean;
};

/** A text field beneath its name. A screen reader hears the name from the field alone. */
export const LabeledFormField = ({ label, required = false, ...props }: LabeledFormFieldProps) => (
  <View className="gap-2">
    <AppText variant="body-bold" aria-hidden>
      {required ? `${label} *` : label}
    </AppText>
    <TextField accessibilityLabel={label} {...props} />
  </View>
);
