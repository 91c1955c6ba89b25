import type { StyleProp, ViewStyle } from 'react-native';

type Options = { onDismiss?: () => void };

export type ShownDialog<Shown extends Options> = {
  /** Tells one opening from the next. */
  id: number;
  options: Shown;
  style?: StyleProp<ViewStyle>;
  isAnswered: boolean;
};

let count = 0;

/**
 * A place on the screen for one dialog, kept outside the views so that any code can fill it. A dialog that goes
 * without an answer, because it was closed or another one took its place, hears of it through `onDismiss`.
 */
export function createDialogSlot<Shown extends Options>() {
  let shown: ShownDialog<Shown> | undefined;
  const listeners = new Set<() => void>();

  function put(next?: ShownDialog<Shown>) {
    const previous = shown;
    shown = next;
    listeners.forEach((listener) => listener());
    if (previous && !previous.isAnswered) previous.options.onDismiss?.();
  }
  const remove = (dialog: ShownDialog<Shown>) => {
    if (shown === dialog) put();
  };

  return {
    getShown: () => shown,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
        if (listeners.size === 0 && shown) put();
      };
    },
    /** Gives what takes the dialog away at once. Without a view to draw it, it counts as dismissed. */
    show(options: Shown, style?: StyleProp<ViewStyle>): () => void {
      if (listeners.size === 0) {
        options.onDismiss?.();
        return () => {};
      }
      const dialog = { id: (count += 1), options, style, isAnswered: false };
      put(dialog);
      return () => remove(dialog);
    },
    /** From now on the dialog does not count as dismissed. */
    answer: (dialog: ShownDialog<Shown>) => void (dialog.isAnswered = true),
    remove,
    clear: () => put(),
  };
}

export type DialogSlot<Shown extends Options> = ReturnType<typeof createDialogSlot<Shown>>;
