import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { screenLeft } from '@/core/whileHere';
import { type AlertOptions, BaseDialog } from './BaseDialog';
import type { ShownDialog } from './dialogSlot';
import { PromptField } from './PromptField';
import type { Prompt } from './prompts';

export type ShownDialogProps<Options> = {
  dialog: ShownDialog<Options>;
  style?: StyleProp<ViewStyle>;
  /** Called when the dialog has closed with its animation, answered or not. */
  onDismiss?: () => void;
};

export function ShownAlert({ dialog, style, onDismiss }: ShownDialogProps<AlertOptions>) {
  const { leave } = dialog;
  // A question is about the screen in which it came up. A message may be what is left to say of one that has gone.
  const isQuestion = dialog.options.buttons.length > 1;
  useEffect(() => {
    if (isQuestion) void screenLeft().then(leave);
  }, [isQuestion, leave]);

  return (
    <BaseDialog
      {...dialog.options}
      visible
      opening={dialog.opening}
      style={[style, dialog.style]}
      onAnswer={dialog.answer}
      onDismiss={() => {
        dialog.remove();
        onDismiss?.();
      }}
    />
  );
}

export function ShownPrompt({ dialog, ...props }: ShownDialogProps<Prompt>) {
  const { submitTitle, cancelTitle, textFieldProps, onResult, ...options } = dialog.options;
  const { opening } = dialog;
  // The next prompt may take over this view, but not the text.
  const [typed, setTyped] = useState<{ opening: number; text: string }>();
  const text = typed?.opening === opening ? typed.text : (textFieldProps?.value ?? '');

  const alert: AlertOptions = {
    buttonAxis: 'horizontal',
    ...options,
    Content: (
      <PromptField
        key={opening}
        accessibilityLabel={options.title}
        {...textFieldProps}
        value={text}
        onChangeText={(newText) => {
          setTyped({ opening, text: newText });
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
