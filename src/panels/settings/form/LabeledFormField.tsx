import { useRef, useState } from 'react';
import { keepFocusProps } from '@/platform/keepFocusProps';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { TextField, type TextFieldHandle, type TextFieldProps } from '@/ui/fields/TextField';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useBeforeClose } from '../beforeClose';
import { useAnimateFieldToggle } from './useAnimateFieldToggle';

export const unfocusedFieldClass = 'border-transparent bg-light-ui-200 dark:bg-dark-ui-200';

/**
 * When the keyboard opens, the surrounding list scrolls only the input into view, not the error message below it. This
 * style extends the input over the message to keep it visible.
 */
export const errorSpacingStyle = { paddingBottom: 36, marginBottom: -36 };

type LabeledFormFieldProps = Omit<
  TextFieldProps,
  | 'ref'
  | 'style'
  | 'className'
  | 'accessibilityLabel'
  | 'accessibilityHint'
  | 'value'
  | 'onChangeText'
> & {
  label: string;
  buttonLabel: string;
  value: string;
  onChangeText: (text: string) => void;
  /**
   * Called when the user finishes typing, even if the text is invalid. May be called twice with the same text, because
   * submitting also blurs the field.
   */
  onSubmitText: (text: string) => void;
  /** Whether to show the button. With `shouldSubmitOnBlur`, it appears only while the field has focus. */
  shouldShowDone?: boolean;
  /** Disables only the button. The return key still submits the text. */
  disableSubmit?: boolean;
  shouldSubmitOnBlur?: boolean;
  textFieldStyle?: TextFieldProps['style'];
  fieldAccessibilityLabel?: string;
  fieldAccessibilityHint?: string;
  buttonAccessibilityLabel?: string;
  buttonAccessibilityHint?: string;
};

export function LabeledFormField({
  label,
  buttonLabel,
  value,
  errorMessage,
  shouldShowDone = false,
  disableSubmit = false,
  shouldSubmitOnBlur = true,
  onSubmitText,
  textFieldStyle,
  fieldAccessibilityLabel = label,
  fieldAccessibilityHint,
  buttonAccessibilityLabel = buttonLabel,
  buttonAccessibilityHint,
  onFocus,
  onBlur,
  onSubmitEditing,
  ...props
}: LabeledFormFieldProps) {
  const field = useRef<TextFieldHandle>(null);
  const [isFocused, setIsFocused] = useState(false);
  const animateFieldToggle = useAnimateFieldToggle();

  function updateFocus(isFocusedNow: boolean) {
    animateFieldToggle();
    setIsFocused(isFocusedNow);
  }
  useBeforeClose(() => {
    if (isFocused && shouldSubmitOnBlur) onSubmitText(value);
  });

  return (
    <View className="px-4 py-3">
      <View className="flex-row-natural items-center justify-between mb-2">
        <AppText variant="body-copy" aria-hidden>
          {label}
        </AppText>
        {(isFocused || !shouldSubmitOnBlur) && shouldShowDone && (
          <PlainButton
            {...keepFocusProps}
            title={buttonLabel}
            titleVariant="body-sm-bold"
            buttonStyle="primary"
            accessibilityLabel={buttonAccessibilityLabel}
            accessibilityHint={buttonAccessibilityHint}
            disabled={disableSubmit}
            onPress={() => {
              field.current?.blur();
              updateFocus(false);
              onSubmitText(value);
            }}
          />
        )}
      </View>
      <TextField
        {...props}
        ref={field}
        value={value}
        errorMessage={errorMessage}
        accessibilityLabel={fieldAccessibilityLabel}
        accessibilityHint={fieldAccessibilityHint}
        className={['px-4', !isFocused && !errorMessage && unfocusedFieldClass]}
        style={textFieldStyle}
        onFocus={(event) => {
          onFocus?.(event);
          updateFocus(true);
        }}
        onBlur={(event) => {
          onBlur?.(event);
          updateFocus(false);
          if (shouldSubmitOnBlur) onSubmitText(value);
        }}
        onSubmitEditing={(event) => {
          onSubmitEditing?.(event);
          if (!props.multiline) updateFocus(false);
          onSubmitText(value);
        }}
      />
    </View>
  );
}
