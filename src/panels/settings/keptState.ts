import { createContext, useContext, useMemo } from 'react';
import { createStore, useStore } from 'zustand';

/** What the settings remember while they are hidden: a window that is not seen is not drawn either. */
export const createKeptState = () => createStore<Record<string, unknown>>(() => ({}));

export const KeptStateContext = createContext(createKeptState());

/** One value of theirs, for whoever reads it without being drawn anew at each change. */
export function useKeptValue<Value>(name: string) {
  const kept = useContext(KeptStateContext);
  return useMemo(
    () => ({
      set: (next: Value) => kept.setState({ [name]: next }),
      get: () => kept.getState()[name] as Value | undefined,
    }),
    [kept, name],
  );
}

/**
 * `useState` for the settings: the value outlives the window that shows it, and can be set after that has gone. The
 * third member gives the present value to whoever has waited for something.
 */
export function useKeptState<Value>(name: string, initialValue: Value) {
  const value = useStore(useContext(KeptStateContext), (values) =>
    name in values ? (values[name] as Value) : initialValue,
  );
  const { set, get } = useKeptValue<Value>(name);
  return [value, set, get] as const;
}

/**
 * What somebody has chosen and not saved yet. While there is no such choice it is what the board has, also after
 * somebody else has changed that.
 */
export function useChoice<Value>(name: string, saved: Value) {
  const [chosen, setChosen] = useKeptState<{ value: Value } | null>(name, null);
  return {
    choice: chosen ? chosen.value : saved,
    choose: (value: Value) => setChosen({ value }),
    /** After it was saved or discarded. */
    forgetChoice: () => setChosen(null),
  };
}

type TriedChoiceOptions<Value> = {
  /** Tells apart what is kept for one window and for another. */
  name: string;
  /** What the board has. */
  saved: Value;
  onPreview: (value: Value) => void;
  onSubmit: (value: Value) => void;
  goBack: () => void;
};

/** One value that shows on the board as soon as it is chosen, with what the window's buttons then do. */
export function useTriedChoice<Value>({
  name,
  saved,
  onPreview,
  onSubmit,
  goBack,
}: TriedChoiceOptions<Value>) {
  const { choice, choose, forgetChoice } = useChoice(name, saved);

  /** Without showing it. What the board has already is no choice, or it would outlive the next change of that. */
  const select = (value: Value) => (value === saved ? forgetChoice() : choose(value));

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
        forgetChoice();
        goBack();
      },
      onPressSave() {
        onSubmit(choice);
        forgetChoice();
        goBack();
      },
    },
  };
}
