import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { createExternalStore } from '../createExternalStore';

export type ShownDialog<Options> = {
  id: number;
  options: Options;
  style?: StyleProp<ViewStyle>;
  isAnswered: boolean;
  markAnswered: () => void;
  /** Removes the dialog without an animation, unless it has already been replaced. */
  remove: () => void;
  /** Like `remove`, but does nothing if the user has pressed a button, because the dialog is already closing. */
  removeUnlessAnswered: () => void;
};

let lastId = 0;

/**
 * Creates a slot that shows one dialog at a time. A new dialog replaces the current one immediately, even during its
 * closing animation. Calls `onDismiss` if a dialog is closed, replaced or unmounted before the user has answered it.
 */
export function createDialogSlot<Options extends { onDismiss?: () => void }>() {
  const shown = createExternalStore<ShownDialog<Options> | undefined>(undefined);

  function replace(next?: ShownDialog<Options>) {
    const previous = shown.get();
    shown.set(next);
    if (previous && !previous.isAnswered) previous.options.onDismiss?.();
  }

  return {
    /** Returns the current dialog, and closes it when the caller unmounts. Only one component may call this. */
    useShown() {
      useEffect(() => () => replace(), []);
      return shown.useValue();
    },
    /**
     * Shows a dialog and returns a function that removes it. If no component renders the slot, this only calls
     * `onDismiss`.
     */
    show(options: Options, style?: StyleProp<ViewStyle>): () => void {
      if (!shown.hasSubscribers()) {
        options.onDismiss?.();
        return () => {};
      }
      const dialog: ShownDialog<Options> = {
        id: (lastId += 1),
        options,
        style,
        isAnswered: false,
        markAnswered: () => void (dialog.isAnswered = true),
        remove: () => {
          if (shown.get() === dialog) replace();
        },
        removeUnlessAnswered: () => {
          if (!dialog.isAnswered) dialog.remove();
        },
      };
      replace(dialog);
      return dialog.remove;
    },
    clear: () => replace(),
  };
}

export type DialogSlot<Options extends { onDismiss?: () => void }> = ReturnType<
  typeof createDialogSlot<Options>
>;
