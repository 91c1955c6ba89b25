import { type ComponentProps, useState } from 'react';
import type { AlertOptions } from './BaseDialog';
import { createDialogSlot } from './dialogSlot';
import { ShownAlert } from './ShownDialog';

function createScreenDialog() {
  const slot = createDialogSlot<AlertOptions>();
  function DialogComponent(props: Omit<ComponentProps<typeof ShownAlert>, 'dialog'>) {
    const dialog = slot.useShown();
    return dialog && <ShownAlert {...props} dialog={dialog} />;
  }
  return { slot, DialogComponent };
}

/** A screen's own alert: draw `DialogComponent` anywhere in the screen, and show it when needed. */
export function useAlertDialog(options: AlertOptions) {
  const [{ slot, DialogComponent }] = useState(createScreenDialog);
  return {
    DialogComponent,
    showDialog: () => void slot.show(options),
    hideDialog: slot.clear,
  };
}
