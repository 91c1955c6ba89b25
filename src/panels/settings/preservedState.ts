import { createContext, useContext } from 'react';
import { createStore, useStore } from 'zustand';

/** Stores the state of settings panels while they're hidden, because hidden panels are unmounted. */
export const createPreservedState = () => createStore<Record<string, unknown>>(() => ({}));

export const PreservedStateContext = createContext(createPreservedState());

/**
 * Reads and writes a preserved value. Unlike `usePreservedState`, it doesn't re-render the component when the value
 * changes.
 */
export function usePreservedValue<Value>(name: string, initialValue: Value) {
  const store = useContext(PreservedStateContext);
  return {
    get(): Value {
      const values = store.getState();
      return name in values ? (values[name] as Value) : initialValue;
    },
    set: (next: Value) => store.setState({ [name]: next }),
  };
}

/**
 * Like `useState`, but keeps the value while the panel is hidden. Also returns a function that reads the current value,
 * for use after an `await`.
 */
export function usePreservedState<Value>(name: string, initialValue: Value) {
  const { get, set } = usePreservedValue(name, initialValue);
  const value = useStore(useContext(PreservedStateContext), get);
  return [value, set, get] as const;
}

/**
 * Stores a value that the user has chosen but not saved yet. Until they choose one, `choice` is the board's saved
 * value.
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
  /** The unique key under which `usePreservedState` stores the choice. */
  name: string;
  saved: Value;
  onPreview: (value: Value) => void;
  onSubmit: (value: Value) => void;
  goBack: () => void;
};

/** Like `useUnsavedChoice`, but previews the choice on the board. `buttons` contains the props for a `SubPanel`. */
export function usePreviewedChoice<Value>({
  name,
  saved,
  onPreview,
  onSubmit,
  goBack,
}: PreviewedChoiceOptions<Value>) {
  const { choice, choose, clearChoice } = useUnsavedChoice(name, saved);

  /**
   * Stores the choice without previewing it. If it equals the saved value, clears it instead, so that the panel shows
   * later changes by other users.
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
