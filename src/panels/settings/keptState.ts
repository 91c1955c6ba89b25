import { createContext, useContext, useMemo } from 'react';
import { createStore, useStore } from 'zustand';

/** What the settings remember while they are hidden: a window that is not seen is not drawn either. */
export const createKeptState = () => createStore<Record<string, unknown>>(() => ({}));

export const KeptStateContext = createContext(createKeptState());

/**
 * `useState` for the settings: the value outlives the window that shows it, and can be set after that has gone. The
 * third member gives the present value to whoever has waited for something.
 */
export function useKeptState<Value>(name: string, initialValue: Value) {
  const kept = useContext(KeptStateContext);
  const valueIn = (values: Record<string, unknown>) =>
    (name in values ? values[name] : initialValue) as Value;
  const value = useStore(kept, valueIn);
  const { set, get } = useMemo(
    () => ({
      set: (next: Value) => kept.setState({ [name]: next }),
      get: () => kept.getState()[name] as Value | undefined,
    }),
    [kept, name],
  );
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
