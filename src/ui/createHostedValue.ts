import { useSyncExternalStore } from 'react';

/** What any code shows through one mounted view, its host. It is kept outside the views, which follow it. */
export function createHostedValue<Value>(initialValue: Value) {
  let value = initialValue;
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
    isHosted: () => listeners.size > 0,
    useValue: () => useSyncExternalStore(subscribe, get),
  };
}
