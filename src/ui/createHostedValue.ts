import { useLayoutEffect, useSyncExternalStore } from 'react';

/** What any code shows through one mounted view, its host. It is kept outside the views, which follow it. */
export function createHostedValue<Value>(initialValue: Value) {
  let value = initialValue;
  let hosts = 0;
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
    isHosted: () => hosts > 0,
    /** For the host. */
    useValue() {
      // Already counts when the effects of the views inside it run: they may have something to show.
      useLayoutEffect(() => {
        hosts += 1;
        return () => void (hosts -= 1);
      }, []);
      return useSyncExternalStore(subscribe, get);
    },
  };
}
