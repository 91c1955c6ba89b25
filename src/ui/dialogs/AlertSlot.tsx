import { useSyncExternalStore } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { type AlertOptions, BaseDialog } from './BaseDialog';
import type { DialogSlot } from './dialogSlot';

type AlertSlotProps = {
  slot: DialogSlot<AlertOptions>;
  /** Called when the dialog has closed with its animation, answered or not. */
  onDismiss?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Draws the alert that a slot holds. */
export function AlertSlot({ slot, onDismiss, style }: AlertSlotProps) {
  const dialog = useSyncExternalStore(slot.subscribe, slot.getShown);
  if (!dialog) return null;

  return (
    <BaseDialog
      {...dialog.options}
      style={[style, dialog.style]}
      visible
      opening={dialog.id}
      onAnswer={() => slot.answer(dialog)}
      onDismiss={() => {
        slot.remove(dialog);
        onDismiss?.();
      }}
    />
  );
}
