import { useIsFocused } from '@react-navigation/native';
import { StatusBar, type StatusBarProps } from 'react-native';
import { useThemeMatcher } from '../theme/useTheme';

type FocusAwareStatusBarProps = Omit<StatusBarProps, 'barStyle'> & {
  barStyle?: StatusBarProps['barStyle'] | 'use-theme';
};

export function FocusAwareStatusBar({
  barStyle = 'use-theme',
  animated = true,
  ...props
}: FocusAwareStatusBarProps) {
  const isFocused = useIsFocused();
  const { matchTheme } = useThemeMatcher();
  if (!isFocused) return null;

  const themeStyle = matchTheme('dark-content', 'light-content');
  return (
    <StatusBar
      {...props}
      barStyle={barStyle === 'use-theme' ? themeStyle : barStyle}
      animated={animated}
    />
  );
}
