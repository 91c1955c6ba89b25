import type { ReactNode } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { useTailwind } from '../theme/TailwindContainer';

type BackdropProps = {
  opacity?: Animated.Value;
  onPress?: () => void;
  className?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * Dims the content behind an overlay. It isn't a button, because users of keyboards and screen readers close the
 * overlay with Escape, the back button or the escape gesture.
 */
export function Backdrop({
  opacity,
  onPress,
  className = 'bg-light-modal dark:bg-dark-modal',
  style,
  children,
}: BackdropProps) {
  const tailwind = useTailwind();
  return (
    <Animated.View
      onStartShouldSetResponder={() => true}
      onResponderRelease={onPress}
      style={[tailwind('absolute inset-0', className), { opacity }, style]}
    >
      {children}
    </Animated.View>
  );
}
