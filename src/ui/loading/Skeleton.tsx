import { useEffect, type ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type AnimatedProps,
  type SharedValue,
} from 'react-native-reanimated';
import { useIsMotionReduced } from '../motion/useAnimationDuration';
import { useThemeMatcher } from '../theme/useTheme';

type SkeletonProps = AnimatedProps<ViewProps> & {
  /** The background pulses between these two colours. Null means no background. */
  colors?: readonly [string, string] | null;
  /** Pass the value that `SkeletonContainer` provides so that all its skeletons pulse together. */
  progress?: SharedValue<number>;
};

export function Skeleton({ colors, progress, style, ...props }: SkeletonProps) {
  const { matchThemeColor } = useThemeMatcher();
  const first = matchThemeColor('gray-100', 'gray-700');
  const second = matchThemeColor('gray-200', 'gray-800');
  const range = colors === undefined ? [first, second] : colors;

  const colorStyle = useAnimatedStyle(() =>
    range ? { backgroundColor: interpolateColor(progress?.get() ?? 0, [0, 1], [...range]) } : {},
  );
  return <Animated.View {...props} style={[style, colorStyle]} />;
}

type SkeletonContainerProps = Omit<SkeletonProps, 'children' | 'progress'> & {
  isLoading?: boolean;
  children: (progress: SharedValue<number>) => ReactNode;
};

/** Makes all skeletons inside pulse together. */
export function SkeletonContainer({
  children,
  colors = null,
  isLoading = true,
  ...props
}: SkeletonContainerProps) {
  const progress = useSharedValue(0);
  const isPulsing = !useIsMotionReduced() && isLoading;

  useEffect(() => {
    progress.set(isPulsing ? withRepeat(withTiming(1, { duration: 800 }), -1, true) : 0);
  }, [progress, isPulsing]);

  return (
    <Skeleton {...props} colors={colors} progress={progress}>
      {children(progress)}
    </Skeleton>
  );
}
