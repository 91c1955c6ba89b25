import { type RefObject, useEffect } from 'react';
import { isAndroid } from '@/platform/device';

/**
 * How long to wait before focusing a field, in milliseconds. Android doesn't open the keyboard while the window is
 * still opening or returning to the front.
 */
export const focusDelay = isAndroid ? 150 : 0;

export function useAutoFocus(field: RefObject<{ focus: () => void } | null>, shouldFocus: boolean) {
  useEffect(() => {
    if (!shouldFocus) return;
    const timer = setTimeout(() => field.current?.focus(), focusDelay);
    return () => clearTimeout(timer);
  }, [field, shouldFocus]);
}
