import type { ReactNode } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { useTailwind } from '../theme/TailwindContainer';

type BackdropProps = {
  /** Its opacity, when it does not simply come and go with its window. */
  appearance?: Animated.Value;
  onPress?: () => void;
  className?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * Dims what lies behind an overlay. Its press is for fingers alone: it takes no focus and is not read out, since
 * the back button, Escape and the escape gesture do the same.
 */
export function Backdrop({
  appearance,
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
      style={[tailwind('absolute inset-0', className), { opacity: appearance }, style]}
    >
      {children}
    </Animated.View>
  );
}
