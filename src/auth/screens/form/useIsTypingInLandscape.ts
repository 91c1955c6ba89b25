import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';
import { useOrientation } from '@/core/layout/useLayout';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';

/**
 * Whether large tablets must hide the elements below the form, because the keyboard leaves no room for them in
 * landscape.
 */
export function useIsTypingInLandscape(): boolean {
  const { visible } = useKeyboard();
  const isLandscape = useOrientation() === 'landscape';
  const isFocused = useIsScreenFocused();
  return visible && isLandscape && isFocused;
}
