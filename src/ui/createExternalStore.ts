import { useLayoutEffect, useSyncExternalStore } from 'react';

/** Creates a store that both components and code outside React can read and change. */
export function createExternalStore<Value>(initialValue: Value) {
  let value = initialValue;
  let componentCount = 0;
  const listeners = new Set<() => void>();
  const get = () => value;

  function subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }
  return {
    get,
    set(next: Value) {
      value = next;
      listeners.forEach((listener) => listener());
    },
    hasSubscribers: () => componentCount > 0,
    useValue() {
      // Use a layout effect so that `hasSubscribers` already returns true when the component's children call it in
      // their effects.
      useLayoutEffect(() => {
        componentCount += 1;
        return () => void (componentCount -= 1);
      }, []);
      return useSyncExternalStore(subscribe, get);
    },
  };
}
