import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { NavigationBar } from '@/platform/navigationBar';
import { useThemeMatcher } from '../theme/useTheme';

type FocusAwareNavigationBarProps = {
  /** The colour of the navigation buttons. Set this if the background is the same in light and dark mode. */
  style?: 'dark' | 'light';
};

/** While the screen is focused, keeps the system's navigation buttons readable on the content behind them. */
export function FocusAwareNavigationBar({ style }: FocusAwareNavigationBarProps) {
  const isFocused = useIsScreenFocused();
  const { bottom } = useSafeAreaInsets();
  const { matchTheme } = useThemeMatcher();
  if (!isFocused) return null;

  // On a phone in landscape, the buttons are beside the app instead of on top of it, so ignore `style`.
  const ownStyle = bottom > 0 ? style : undefined;
  return <NavigationBar style={ownStyle ?? matchTheme('dark', 'light')} />;
}
