import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';
import { useOrientation } from '@/core/layout/useLayout';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';

/** Then a large tablet has no room left for what stands below the form. */
export function useIsTypingInLandscape(): boolean {
  const { visible } = useKeyboard();
  const isLandscape = useOrientation() === 'landscape';
  const isFocused = useIsScreenFocused();
  return visible && isLandscape && isFocused;
}
