import { useRef, useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import type { TextFieldProps } from '../fields/TextField';
import type { SlotContent } from '../Slot';
import { type AlertActions, BaseDialog } from './BaseDialog';
import { PromptField } from './PromptField';

type PromptModalProps = Omit<TextFieldProps, 'ref' | 'value' | 'onChangeText'> & {
  visible: boolean;
  onDismiss: () => void;
  title: string;
  submitTitle?: string;
  cancelTitle?: string;
  CenterImage?: SlotContent;
  /** The initial text. A new value replaces the typed text. */
  value?: string;
  /** Called whenever the text changes. Unlike a text input's `onChangeText`, it doesn't receive the new text. */
  onChangeText?: () => void;
  onPressCancel?: () => void;
  onPressSubmit?: (text: string, dialog: AlertActions) => void;
  disableSubmitButtonCondition?: (text: string) => boolean;
  /**
   * Set this to false to keep the prompt open after submitting, for example until the service has accepted the text.
   */
  dismissDialogOnPressSubmit?: boolean;
};

/** A dialog with a text field. Props that aren't listed above are passed to the field. */
export function PromptModal({
  visible,
  onDismiss,
  title,
  submitTitle,
  cancelTitle,
  CenterImage,
  value = '',
  onChangeText,
  onPressCancel,
  onPressSubmit,
  disableSubmitButtonCondition,
  dismissDialogOnPressSubmit = true,
  ...fieldProps
}: PromptModalProps) {
  const { __ } = useTranslation();
  const isSubmitted = useRef(false);
  /** The typed text and the `value` that it replaces. When `value` changes, the field shows the new one instead. */
  const [typed, setTyped] = useState<{ text: string; value: string }>();
  const text = typed?.value === value ? typed.text : value;
  // Count the dismissals so that a slow submission can't close the prompt after the user has reopened it.
  const [dismissalCount, setDismissalCount] = useState(0);

  return (
    <BaseDialog
      visible={visible}
      contentKey={dismissalCount}
      title={title}
      CenterImage={CenterImage}
      buttonAxis="horizontal"
      Content={
        <PromptField
          accessibilityLabel={title}
          autoComplete="off"
          autoCorrect={false}
          spellCheck={false}
          {...fieldProps}
          testID="prompt-modal-text-field"
          value={text}
          onChangeText={(newText) => {
            setTyped({ text: newText, value });
            onChangeText?.();
          }}
        />
      }
      buttons={[
        {
          title: cancelTitle ?? __('Cancel'),
          testID: 'cancel-button',
          onPress: onPressCancel,
        },
        {
          title: submitTitle ?? __('Submit'),
          testID: 'submit-button',
          style: 'primary',
          disabled: !text.trim() || disableSubmitButtonCondition?.(text),
          disableDismissDialogOnPress: !dismissDialogOnPressSubmit,
          onPress(actions) {
            isSubmitted.current = dismissDialogOnPressSubmit;
            onPressSubmit?.(text, actions);
          },
        },
      ]}
      onDismiss={() => {
        // Reset the text for the next time that the prompt opens. If the user has just renamed something, keep the new
        // name instead, because the parent component will soon pass it as the new `value`.
        if (!value || !isSubmitted.current) setTyped(undefined);
        isSubmitted.current = false;
        setDismissalCount(dismissalCount + 1);
        onDismiss();
      }}
    />
  );
}
