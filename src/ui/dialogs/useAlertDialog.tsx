import { type ComponentType, useState } from 'react';
import type { AlertOptions } from './BaseDialog';
import { createDialogSlot } from './dialogSlot';
import { type Prompt, type PromptOptions, showPrompt } from './prompts';
import { ShownAlert, type ShownDialogProps, ShownPrompt } from './ShownAlert';

function createScreenDialog<Options extends { onDismiss?: () => void }>(
  Dialog: ComponentType<ShownDialogProps<Options>>,
) {
  const slot = createDialogSlot<Options>();
  function DialogComponent(props: Omit<ShownDialogProps<Options>, 'dialog'>) {
    const dialog = slot.useShown();
    return dialog && <Dialog {...props} dialog={dialog} />;
  }
  return { slot, DialogComponent };
}

/**
 * Creates an alert for one screen. Render `DialogComponent` anywhere in the screen, and call `showDialog` to open it.
 */
export function useAlertDialog(options: AlertOptions) {
  const [{ slot, DialogComponent }] = useState(() => createScreenDialog(ShownAlert));
  return {
    DialogComponent,
    showDialog: () => void slot.show(options),
    hideDialog: slot.clear,
  };
}

export function usePromptDialog(options: PromptOptions) {
  const [{ slot, DialogComponent }] = useState(() => createScreenDialog<Prompt>(ShownPrompt));
  return {
    DialogComponent,
    showDialog: () => showPrompt(slot, options).promptResult,
    hideDialog: slot.clear,
  };
}
