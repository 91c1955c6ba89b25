import { type Ref, useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { sampleEmailText } from '@/i18n/texts';
import { TextField, type TextFieldHandle } from '@/ui/fields/TextField';
import { FormLabel } from './FormLabel';

type EmailUsernameFieldProps = {
  ref?: Ref<TextFieldHandle>;
  formLabel: string;
  accessibilityLabel?: string;
  errorMessage?: string;
  onChangeText: (text: string) => void;
  onSubmitEditing?: () => void;
};

/** Shows what it reports: neither addresses nor user names hold blanks or capitals. */
export function EmailUsernameField({
  formLabel,
  accessibilityLabel = '',
  errorMessage = '',
  onChangeText,
  ...props
}: EmailUsernameFieldProps) {
  const { __ } = useTranslation();
  const [text, setText] = useState('');

  return (
    <>
      <FormLabel>{formLabel}</FormLabel>
      <TextField
        {...props}
        testID="email-username-input"
        accessibilityLabel={accessibilityLabel}
        value={text}
        errorMessage={errorMessage}
        placeholder={__(sampleEmailText)}
        autoCapitalize="none"
        autoComplete="email"
        autoCorrect={false}
        keyboardType="email-address"
        textContentType="emailAddress"
        onChangeText={(typed) => {
          const cleaned = typed.replace(/\s/g, '').toLowerCase();
          setText(cleaned);
          onChangeText(cleaned);
        }}
      />
    </>
  );
}
