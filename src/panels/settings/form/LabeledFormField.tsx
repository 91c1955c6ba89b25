import { useRef, useState } from 'react';
import { keepFocus } from '@/platform/keepFocus';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { TextField, type TextFieldHandle, type TextFieldProps } from '@/ui/fields/TextField';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useBeforeClosing } from '../beforeClosing';
import { useAnimateFieldToggle } from './useAnimateFieldToggle';

/** The look of a field in which nobody types. */
export const fieldAtRest = 'border-transparent bg-light-ui-200 dark:bg-dark-ui-200';

/**
 * For an input of one line that can have an error. Above the keyboard, a list keeps the input in sight, but not what
 * stands below it: so the input reaches to the end of its message.
 */
export const roomForError = { paddingBottom: 36, marginBottom: -36 };

type LabeledFormFieldProps = Omit<TextFieldProps, 'ref' | 'style' | 'value' | 'onChangeText'> & {
  label: string;
  buttonLabel: string;
  value: string;
  onChangeText: (text: string) => void;
  /** Gets each text that somebody is done with, also one that may not be saved, and at times the same one twice. */
  onSubmitText: (text: string) => void;
  /** Whether the button shows while somebody types, and after that as long as a text waits that only it submits. */
  shouldShowDone?: boolean;
  /** Of the button alone. */
  disableSubmit?: boolean;
  shouldSubmitOnBlur?: boolean;
  textFieldStyle?: TextFieldProps['style'];
  fieldAccessibilityLabel?: string;
  fieldAccessibilityHint?: string;
  buttonAccessibilityLabel?: string;
  buttonAccessibilityHint?: string;
};

/** A text of the board, with a button to be done with it. */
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

  function toggle(isFocusedNow: boolean) {
    animateFieldToggle();
    setIsFocused(isFocusedNow);
  }
  useBeforeClosing(() => {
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
            {...keepFocus}
            title={buttonLabel}
            titleVariant="body-sm-bold"
            buttonStyle="primary"
            accessibilityLabel={buttonAccessibilityLabel}
            accessibilityHint={buttonAccessibilityHint}
            disabled={disableSubmit}
            onPress={() => {
              field.current?.blur();
              toggle(false);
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
        className={['px-4', !isFocused && !errorMessage && fieldAtRest]}
        style={textFieldStyle}
        onFocus={(event) => {
          onFocus?.(event);
          toggle(true);
        }}
        onBlur={(event) => {
          onBlur?.(event);
          toggle(false);
          if (shouldSubmitOnBlur) onSubmitText(value);
        }}
        onSubmitEditing={(event) => {
          onSubmitEditing?.(event);
          if (!props.multiline) toggle(false);
          onSubmitText(value);
        }}
      />
    </View>
  );
}
