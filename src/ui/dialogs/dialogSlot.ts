import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { createHostedValue } from '../createHostedValue';

export type ShownDialog<Options> = {
  /** Tells one opening from the next. */
  opening: number;
  options: Options;
  style?: StyleProp<ViewStyle>;
  isAnswered: boolean;
  answer: () => void;
  /** Takes the dialog away at once, unless it has gone already. */
  remove: () => void;
  /** The same while it waits for an answer. With one it is on its way out already. */
  leave: () => void;
};

let count = 0;

/**
 * The place of one dialog on the screen; the next one takes it over, even from one that is still closing. A dialog
 * that goes without an answer, because it was closed or replaced or its window went, hears of it by `onDismiss`.
 */
export function createDialogSlot<Options extends { onDismiss?: () => void }>() {
  const shown = createHostedValue<ShownDialog<Options> | undefined>(undefined);

  function put(next?: ShownDialog<Options>) {
    const previous = shown.get();
    shown.set(next);
    if (previous && !previous.isAnswered) previous.options.onDismiss?.();
  }

  return {
    /** For the one view that holds the slot. */
    useShown() {
      useEffect(() => () => put(), []);
      return shown.useValue();
    },
    /** Gives what takes the dialog away. Without a view to draw it, it counts as dismissed. */
    show(options: Options, style?: StyleProp<ViewStyle>): () => void {
      if (!shown.isHosted()) {
        options.onDismiss?.();
        return () => {};
      }
      const dialog: ShownDialog<Options> = {
        opening: (count += 1),
        options,
        style,
        isAnswered: false,
        answer: () => void (dialog.isAnswered = true),
        remove: () => {
          if (shown.get() === dialog) put();
        },
        leave: () => {
          if (!dialog.isAnswered) dialog.remove();
        },
      };
      put(dialog);
      return dialog.remove;
    },
    clear: () => put(),
  };
}

export type DialogSlot<Options extends { onDismiss?: () => void }> = ReturnType<
  typeof createDialogSlot<Options>
>;
