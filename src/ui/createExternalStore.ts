import { useLayoutEffect, useSyncExternalStore } from 'react';

/** Creates a store that code outside React can change, too. The component that renders its value is the host. */
export function createExternalStore<Value>(initialValue: Value) {
  let value = initialValue;
  let hostCount = 0;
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
    isHosted: () => hostCount > 0,
    /** Returns the current value. The component that calls this becomes the store's host. */
    useValue() {
      // Use a layout effect so that the host is registered before its children set a value in their own effects.
      useLayoutEffect(() => {
        hostCount += 1;
        return () => void (hostCount -= 1);
      }, []);
      return useSyncExternalStore(subscribe, get);
    },
  };
}
