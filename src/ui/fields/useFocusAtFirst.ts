import { type RefObject, useEffect } from 'react';
import { isAndroid } from '@/platform/device';

/** Android shows no keyboard for a field whose window is only just opening, or coming back to the front. */
export const focusDelay = isAndroid ? 150 : 0;

/** Gives a field the focus as soon as it is wanted. */
export function useFocusAtFirst(field: RefObject<{ focus: () => void } | null>, isWanted: boolean) {
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => field.current?.focus(), focusDelay);
    return () => clearTimeout(timer);
  }, [field, isWanted]);
}
