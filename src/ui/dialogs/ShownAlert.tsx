import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { waitForScreenExit } from '@/core/whileSameScreen';
import { type AlertOptions, BaseDialog } from './BaseDialog';
import type { ShownDialog } from './dialogSlot';
import { PromptField } from './PromptField';
import type { Prompt } from './prompts';

export type ShownDialogProps<Options> = {
  dialog: ShownDialog<Options>;
  style?: StyleProp<ViewStyle>;
  /** Called after the closing animation, whether or not a button was pressed. */
  onDismiss?: () => void;
};

export function ShownAlert({ dialog, style, onDismiss }: ShownDialogProps<AlertOptions>) {
  const { removeUnlessAnswered } = dialog;
  // An alert with several buttons asks a question about the current screen, so close it when the user leaves that
  // screen. Keep an alert with a single button, because its message may be about a screen that has already closed.
  const isQuestion = dialog.options.buttons.length > 1;
  useEffect(() => {
    if (isQuestion) void waitForScreenExit().then(removeUnlessAnswered);
  }, [isQuestion, removeUnlessAnswered]);

  return (
    <BaseDialog
      {...dialog.options}
      visible
      contentKey={dialog.id}
      style={[style, dialog.style]}
      onAnswer={dialog.markAnswered}
      onDismiss={() => {
        dialog.remove();
        onDismiss?.();
      }}
    />
  );
}

export function ShownPrompt({ dialog, ...props }: ShownDialogProps<Prompt>) {
  const { submitTitle, cancelTitle, textFieldProps, onResult, ...options } = dialog.options;
  const { id } = dialog;
  // Store the text with the prompt's ID. The next prompt may reuse this component, but must start with its own text.
  const [typed, setTyped] = useState<{ id: number; text: string }>();
  const text = typed?.id === id ? typed.text : (textFieldProps?.value ?? '');

  const alert: AlertOptions = {
    buttonAxis: 'horizontal',
    ...options,
    Content: (
      <PromptField
        key={id}
        accessibilityLabel={options.title}
        {...textFieldProps}
        value={text}
        onChangeText={(newText) => {
          setTyped({ id, text: newText });
          textFieldProps?.onChangeText?.(newText);
        }}
      />
    ),
    buttons: [
      { title: cancelTitle, onPress: () => onResult({ type: 'cancel' }) },
      { title: submitTitle, style: 'primary', onPress: () => onResult({ type: 'success', text }) },
    ],
  };
  return <ShownAlert {...props} dialog={{ ...dialog, options: alert }} />;
}
