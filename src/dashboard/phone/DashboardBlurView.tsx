import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { isIOS } from '@/platform/device';
import { ThemedBlurView } from '@/ui/ThemedBlurView';
import { useTailwind } from '@/ui/theme/TailwindContainer';

type DashboardBlurViewProps = {
  /** Whether something lies behind it. Only iOS shows the difference. */
  isActive?: boolean;
  style?: StyleProp<ViewStyle>;
  blurViewStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The ground of the bars under which the dashboard's lists run. */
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
