import { useState } from 'react';
import type { AlertOptions } from './BaseDialog';
import { createDialogSlot, type ShownDialogProps } from './dialogSlot';
import { type Prompt, type PromptOptions, showPrompt } from './prompts';
import { ShownAlert } from './ShownAlert';
import { ShownPrompt } from './ShownPrompt';

function createAlertDialog() {
  const slot = createDialogSlot<AlertOptions>();
  function DialogComponent(props: ShownDialogProps) {
    const dialog = slot.useShown();
    return dialog && <ShownAlert {...props} slot={slot} dialog={dialog} />;
  }
  return { slot, DialogComponent };
}

function createPromptDialog() {
  const slot = createDialogSlot<Prompt>();
  function DialogComponent(props: ShownDialogProps) {
    const dialog = slot.useShown();
    return dialog && <ShownPrompt {...props} slot={slot} dialog={dialog} />;
  }
  return { slot, DialogComponent };
}

/** A screen's own alert: draw `DialogComponent` anywhere in the screen, and show it when needed. */
export function useAlertDialog(options: AlertOptions) {
  const [{ slot, DialogComponent }] = useState(createAlertDialog);
  return {
    DialogComponent,
    showDialog: () => void slot.show(options),
    hideDialog: slot.clear,
  };
}

/** A screen's own question for one text. */
export function usePromptDialog(options: PromptOptions) {
  const [{ slot, DialogComponent }] = useState(createPromptDialog);
  return {
    DialogComponent,
    showDialog: () => showPrompt(slot, options).promptResult,
    hideDialog: slot.clear,
  };
}
