import { type RefObject, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

/**
 * Focuses a page's field once the page has come in; earlier, the keyboard would disturb its arrival. Gives what
 * calls that off: whoever is typing in another field already must not end up in this one.
 */
export function useDelayedFocus(field: RefObject<TextInput | null>): () => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    timer.current = setTimeout(() => field.current?.focus(), 300);
    return () => clearTimeout(timer.current);
  }, [field]);
  return () => clearTimeout(timer.current);
}
