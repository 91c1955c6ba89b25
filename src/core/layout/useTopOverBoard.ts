import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLayout } from './useLayout';

/** What the status bar covers of a view over a whole board: on a tablet on its side, the board keeps clear of it. */
export function useTopOverBoard(): number {
  const { isTablet, isLandscape } = useLayout();
  const { top } = useSafeAreaInsets();
  return isTablet && isLandscape ? 0 : top;
}
