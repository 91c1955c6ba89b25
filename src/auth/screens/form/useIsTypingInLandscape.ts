import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';
import { useOrientation } from '@/core/layout/useLayout';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';

/** While the keyboard is open in landscape, large tablets have no room for the elements below the form. */
export function useIsTypingInLandscape(): boolean {
  const { visible } = useKeyboard();
  const isLandscape = useOrientation() === 'landscape';
  const isFocused = useIsScreenFocused();
  return visible && isLandscape && isFocused;
}
