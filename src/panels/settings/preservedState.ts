import { createContext, useContext, useMemo } from 'react';
import { createStore, useStore } from 'zustand';

/** Creates the store for the state of the settings. It outlives a hidden panel, which isn't rendered. */
export const createPreservedState = () => createStore<Record<string, unknown>>(() => ({}));

export const PreservedStateContext = createContext(createPreservedState());

/** Reads and writes one preserved value, without re-rendering when the value changes. */
export function usePreservedValue<Value>(name: string) {
  const store = useContext(PreservedStateContext);
  return useMemo(
    () => ({
      set: (next: Value) => store.setState({ [name]: next }),
      get: () => store.getState()[name] as Value | undefined,
    }),
    [store, name],
  );
}

/**
 * Like `useState`, but the value outlives the panel, and can be set after the panel has closed. The third element
 * returns the current value, for use after an `await`.
 */
export function usePreservedState<Value>(name: string, initialValue: Value) {
  const value = useStore(useContext(PreservedStateContext), (values) =>
    name in values ? (values[name] as Value) : initialValue,
  );
  const { set, get } = usePreservedValue<Value>(name);
  return [value, set, get] as const;
}

/**
 * The user's unsaved choice. Without one, `choice` is the board's current value, even after other users have changed
 * it.
 */
export function useUnsavedChoice<Value>(name: string, saved: Value) {
  const [chosen, setChosen] = usePreservedState<{ value: Value } | null>(name, null);
  return {
    choice: chosen ? chosen.value : saved,
    choose: (value: Value) => setChosen({ value }),
    /** Call this after the choice has been saved or discarded. */
    clearChoice: () => setChosen(null),
  };
}

type PreviewedChoiceOptions<Value> = {
  /** Prefix for this panel's stored state. */
  name: string;
  /** The board's saved value. */
  saved: Value;
  onPreview: (value: Value) => void;
  onSubmit: (value: Value) => void;
  goBack: () => void;
};

/** A choice that the board previews immediately, with the handlers for the panel's buttons. */
export function usePreviewedChoice<Value>({
  name,
  saved,
  onPreview,
  onSubmit,
  goBack,
}: PreviewedChoiceOptions<Value>) {
  const { choice, choose, clearChoice } = useUnsavedChoice(name, saved);

  /**
   * Chooses a value without a preview. Choosing the saved value clears the choice, so that the panel shows later
   * changes by other users.
   */
  const select = (value: Value) => (value === saved ? clearChoice() : choose(value));

  return {
    choice,
    select,
    choose(value: Value) {
      onPreview(value);
      select(value);
    },
    buttons: {
      isChanged: choice !== saved,
      onPressBack: goBack,
      onPressDiscard() {
        onPreview(saved);
        clearChoice();
        goBack();
      },
      onPressSave() {
        onSubmit(choice);
        clearChoice();
        goBack();
      },
    },
  };
}
