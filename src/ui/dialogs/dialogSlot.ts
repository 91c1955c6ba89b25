import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { createHostedValue } from '../createHostedValue';

type Options = { onDismiss?: () => void };

export type ShownDialog<Shown extends Options> = {
  /** Tells one opening from the next. */
  id: number;
  options: Shown;
  style?: StyleProp<ViewStyle>;
  isAnswered: boolean;
};

/** What the view of a shown dialog gets. */
export type SlotDialogProps<Shown extends Options> = ShownDialogProps & {
  slot: DialogSlot<Shown>;
  dialog: ShownDialog<Shown>;
};

export type ShownDialogProps = {
  /** Called when the dialog has closed with its animation, answered or not. */
  onDismiss?: () => void;
  style?: StyleProp<ViewStyle>;
};

let count = 0;

/**
 * The place of one dialog on the screen. A dialog that goes without an answer, because it was closed, another
 * one took its place or its window went, hears of it through `onDismiss`.
 */
export function createDialogSlot<Shown extends Options>() {
  const shown = createHostedValue<ShownDialog<Shown> | undefined>(undefined);

  function put(next?: ShownDialog<Shown>) {
    const previous = shown.get();
    shown.set(next);
    if (previous && !previous.isAnswered) previous.options.onDismiss?.();
  }
  const remove = (dialog: ShownDialog<Shown>) => {
    if (shown.get() === dialog) put();
  };

  return {
    /** For the one view that holds the slot. */
    useShown() {
      useEffect(() => () => put(), []);
      return shown.useValue();
    },
    /** How the dialog's box and the slot hear of each other. */
    boxProps: (dialog: ShownDialog<Shown>, { onDismiss, style }: ShownDialogProps) => ({
      visible: true,
      opening: dialog.id,
      style: [style, dialog.style],
      onAnswer: () => void (dialog.isAnswered = true),
      onDismiss() {
        remove(dialog);
        onDismiss?.();
      },
    }),
    /** Gives what takes the dialog away at once. Without a view to draw it, it counts as dismissed. */
    show(options: Shown, style?: StyleProp<ViewStyle>): () => void {
      if (!shown.isHosted()) {
        options.onDismiss?.();
        return () => {};
      }
      const dialog = { id: (count += 1), options, style, isAnswered: false };
      put(dialog);
      return () => remove(dialog);
    },
    clear: () => put(),
  };
}

export type DialogSlot<Shown extends Options> = ReturnType<typeof createDialogSlot<Shown>>;
