import { type AlertOptions, BaseDialog } from './BaseDialog';
import type { SlotDialogProps } from './dialogSlot';

export const ShownAlert = ({ slot, dialog, ...props }: SlotDialogProps<AlertOptions>) => (
  <BaseDialog {...dialog.options} {...slot.boxProps(dialog, props)} />
);
