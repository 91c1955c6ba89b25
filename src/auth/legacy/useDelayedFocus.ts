import { type RefObject, useEffect } from 'react';
import type { TextInput } from 'react-native';

/** Focuses a page's field once the page has come in; earlier, the keyboard would disturb its arrival. */
export function useDelayedFocus(field: RefObject<TextInput | null>) {
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), 300);
    return () => clearTimeout(timer);
  }, [field]);
}
