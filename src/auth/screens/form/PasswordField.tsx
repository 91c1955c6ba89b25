import { type Ref, useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { AppCheckBox } from '@/ui/fields/AppCheckBox';
import { TextField, type TextFieldHandle } from '@/ui/fields/TextField';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { minimumPasswordLength } from '../../minimumPasswordLength';
import { FormLabel } from './FormLabel';

type PasswordFieldProps = {
  ref?: Ref<TextFieldHandle>;
  formLabel?: string;
  errorMessage?: string;
  /** Whether to show the minimum length, for users who are choosing a new password. */
  showHint?: boolean;
  onChangeText: (text: string) => void;
  onSubmitEditing?: () => void;
};

export function PasswordField({
  formLabel,
  errorMessage = '',
  showHint = false,
  ...props
}: PasswordFieldProps) {
  const { __ } = useTranslation();
  const [isRevealed, setIsRevealed] = useState(false);
  const hint = __('Minimum of %{min_char_count} characters', {
    min_char_count: String(minimumPasswordLength),
  });

  return (
    <>
      <View className="flex-row-natural justify-between gap-x-4">
        <FormLabel>{formLabel ?? __('Password')}</FormLabel>
        <AppCheckBox
          accessibilityRole="switch"
          label={__('Show')}
          value={isRevealed}
          onValueChange={setIsRevealed}
          style={{ marginBottom: 8 }}
        />
      </View>
      <TextField
        {...props}
        testID="password-input"
        accessibilityLabel={__('Password')}
        accessibilityHint={hint}
        errorMessage={errorMessage}
        placeholder={__('Enter password')}
        secureTextEntry={!isRevealed}
        autoCapitalize="none"
        autoComplete={showHint ? 'new-password' : 'current-password'}
        autoCorrect={false}
        textContentType="password"
      />
      {showHint && (
        <AppText
          aria-hidden
          variant="body-xs"
          className="mt-3 text-dark-text-300 dark:text-light-text-300"
        >
          {hint}
        </AppText>
      )}
    </>
  );
}
