import { type RefObject, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

/**
 * Focuses the field after the page's opening animation, which the keyboard would disturb. Returns a function that
 * cancels this, for example when the user is already typing in another field.
 */
export function useDelayedFocus(field: RefObject<TextInput | null>): () => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    timer.current = setTimeout(() => field.current?.focus(), 300);
    return () => clearTimeout(timer.current);
  }, [field]);
  return () => clearTimeout(timer.current);
}
