import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLayout } from './useLayout';

/**
 * Returns the top inset of a view that covers a board: the height of the status bar. On a tablet in landscape it is 0,
 * because the board itself starts below the status bar.
 */
export function useBoardTopInset(): number {
  const { isTablet, isLandscape } = useLayout();
  const { top } = useSafeAreaInsets();
  return isTablet && isLandscape ? 0 : top;
}
