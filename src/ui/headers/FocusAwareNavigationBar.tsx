import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { NavigationBar } from '@/platform/navigationBar';
import { useThemeMatcher } from '../theme/useTheme';

type FocusAwareNavigationBarProps = {
  /** For a ground that keeps its colour in both schemes. */
  style?: 'dark' | 'light';
};

/** For what lies beneath the system's buttons: these stay readable on it while its screen is the one in front. */
export function FocusAwareNavigationBar({ style }: FocusAwareNavigationBarProps) {
  const isFocused = useIsScreenFocused();
  const { bottom } = useSafeAreaInsets();
  const { matchTheme } = useThemeMatcher();
  if (!isFocused) return null;

  // The buttons of a phone on its side stand beside the app.
  const ownStyle = bottom > 0 ? style : undefined;
  return <NavigationBar style={ownStyle ?? matchTheme('dark', 'light')} />;
}
