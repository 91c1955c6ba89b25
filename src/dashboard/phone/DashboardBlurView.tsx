import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { isIOS } from '@/platform/device';
import { ThemedBlurView } from '@/ui/ThemedBlurView';
import { useTailwind } from '@/ui/theme/TailwindContainer';

type DashboardBlurViewProps = {
  /** Whether list rows are scrolled behind this view. This changes its appearance only on iOS. */
  isActive?: boolean;
  style?: StyleProp<ViewStyle>;
  blurViewStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The background of the dashboard's header and tab bar. Lists scroll behind them. */
export function DashboardBlurView({
  isActive = false,
  style,
  blurViewStyle,
  children,
}: DashboardBlurViewProps) {
  const tailwind = useTailwind();
  const isBlurred = isIOS && isActive;
  const Background = isBlurred ? ThemedBlurView : View;
  const color = isIOS
    ? ['bg-popover-light', isActive ? 'dark:bg-popover-dark' : 'dark:bg-dark-ui']
    : 'bg-light-ui-100 dark:bg-dark-ui';

  return (
    <View style={style}>
      <Background style={[tailwind('absolute inset-0', color), blurViewStyle]} />
      {children}
    </View>
  );
}
