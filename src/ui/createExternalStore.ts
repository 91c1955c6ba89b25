import { useLayoutEffect, useSyncExternalStore } from 'react';

/** Creates a store whose value any code can change. One mounted component, the host, renders the value. */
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
    /** Returns the current value. Call this only in the host. */
    useValue() {
      // Use a layout effect, because it runs before the effects of the host's children, which may already set a value.
      useLayoutEffect(() => {
        hostCount += 1;
        return () => void (hostCount -= 1);
      }, []);
      return useSyncExternalStore(subscribe, get);
    },
  };
}
