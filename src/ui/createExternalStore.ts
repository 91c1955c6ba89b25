import { useLayoutEffect } from 'react';
import { createStore, useStore } from 'zustand';

/** Creates a store for a single value that also reports whether a component is using it. */
export function createExternalStore<Value>(initialValue: Value) {
  const store = createStore(() => initialValue);
  let componentCount = 0;

  return {
    get: store.getState,
    set: (value: Value) => store.setState(value, true),
    hasSubscribers: () => componentCount > 0,
    useValue() {
      // Use a layout effect so that `hasSubscribers` already returns true when the component's children call it in
      // their effects.
      useLayoutEffect(() => {
        componentCount += 1;
        return () => void (componentCount -= 1);
      }, []);
      return useStore(store);
    },
  };
}
