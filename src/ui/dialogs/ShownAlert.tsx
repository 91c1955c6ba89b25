import { type AlertOptions, BaseDialog } from './BaseDialog';
import type { DialogSlot, ShownDialog, ShownDialogProps } from './dialogSlot';

type ShownAlertProps = ShownDialogProps & {
  slot: DialogSlot<AlertOptions>;
  dialog: ShownDialog<AlertOptions>;
};

export const ShownAlert = ({ slot, dialog, ...props }: ShownAlertProps) => (
  <BaseDialog {...dialog.options} {...slot.boxProps(dialog, props)} />
);
