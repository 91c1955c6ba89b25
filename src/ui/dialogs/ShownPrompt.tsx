/*
 * Renders a slot's prompt as a dialog with a text field and two buttons. The typed text is kept
 * here, and goes to `onResult` when the user submits.
 */
import { useState } from 'react';
import { BaseDialog } from './BaseDialog';
import type { SlotDialogProps } from './dialogSlot';
import { PromptField } from './PromptField';
import type { Prompt } from './prompts';

export function ShownPrompt({ slot, dialog, ...props }: SlotDialogProps<Prompt>) {
  const { submitTitle, cancelTitle, textFieldProps, onResult, ...options } = dialog.options;
  const [typed, setTyped] = useState<{ id: number; text: string }>();
  // Typed text counts only for the dialog it was typed into. If dialog 5 replaces dialog 4 in this
  // component, the stored ID 4 no longer matches, so the field shows the new prompt's own `value`,
  // or nothing if it has none.
  const text = typed?.id === dialog.id ? typed.text : (textFieldProps?.value ?? '');

  return (
    <BaseDialog
      buttonAxis="horizontal"
      {...options}
      {...slot.boxProps(dialog, props)}
      Content={
        <PromptField
          key={dialog.id}
          accessibilityLabel={options.title}
          {...textFieldProps}
          value={text}
          onChangeText={(newText) => {
            setTyped({ id: dialog.id, text: newText });
            textFieldProps?.onChangeText?.(newText);
          }}
        />
      }
      buttons={[
        { title: cancelTitle, onPress: () => onResult({ type: 'cancel' }) },
        {
          title: submitTitle,
          style: 'primary',
          onPress: () => onResult({ type: 'success', text }),
        },
      ]}
    />
  );
}
