import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';
import { useOrientation } from '@/core/layout/useLayout';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';

/**
 * Whether the keyboard is open in landscape. Large tablets then hide the elements below the form, because there is no
 * room for them.
 */
export function useIsTypingInLandscape(): boolean {
  const { visible } = useKeyboard();
  const isLandscape = useOrientation() === 'landscape';
  const isFocused = useIsScreenFocused();
  return visible && isLandscape && isFocused;
}
