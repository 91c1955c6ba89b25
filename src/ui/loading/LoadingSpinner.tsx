import { useEffect, useState } from 'react';
import { Animated, Easing, type ViewProps, type ViewStyle } from 'react-native';
import { useNativeDriver } from '@/platform/nativeDriver';
import { useThemeMatcher } from '../theme/useTheme';

type Size = { width: number; height: number };

/** Returns the styles of the eight bars, clockwise from the top. */
export function getBarStyles({ width, height }: Size): ViewStyle[] {
  const side = Math.min(width, height);
  const length = (side * 7) / 23;
  const thickness = (side * 3) / 23;
  const corner = ((Math.SQRT2 - 1) * (side / 2)) / Math.SQRT2;
  const verticalInset = corner - thickness / 4;
  const horizontalInset = corner + thickness / 4;

  const vertical = { width: thickness, height: length };
  const horizontal = { width: length, height: thickness };
  const middleX = { left: (width - thickness) / 2 };
  const middleY = { top: (height - thickness) / 2 };
  const rotated = (degrees: number) => ({ ...vertical, transform: [{ rotate: `${degrees}deg` }] });

  return [
    { ...vertical, ...middleX, top: 0 },
    { ...rotated(45), top: verticalInset, right: horizontalInset },
    { ...horizontal, ...middleY, right: 0 },
    { ...rotated(135), bottom: verticalInset, right: horizontalInset },
    { ...vertical, ...middleX, bottom: 0 },
    { ...rotated(225), bottom: verticalInset, left: horizontalInset },
    { ...horizontal, ...middleY, left: 0 },
    { ...rotated(315), top: verticalInset, left: horizontalInset },
  ].map((bar) => ({ ...bar, position: 'absolute', borderRadius: thickness / 2 }));
}

/**
 * Returns a bar's opacity. During one turn of the spinner, `phase` runs from 0 to 1. The opacity drops to 0 when the
 * phase passes the bar, and then grows again.
 */
export const getBarOpacity = (phase: Animated.Value, bar: number) =>
  phase.interpolate({
    inputRange: [0, bar / 8, bar / 8, 1],
    outputRange: [1 - bar / 8, 1, 0, 1 - bar / 8],
  });

type LoadingSpinnerProps = ViewProps & { color?: string };

/** A square spinner. Set its width in `style`. */
export function LoadingSpinner({ color, style, onLayout, ...props }: LoadingSpinnerProps) {
  const { matchTheme } = useThemeMatcher();
  const backgroundColor = color ?? matchTheme('#282828', '#f5f5f5');
  const [size, setSize] = useState<Size>({ width: 0, height: 0 });
  const [phase] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const turn = Animated.timing(phase, {
      toValue: 1,
      duration: 1000,
      easing: Easing.linear,
      useNativeDriver,
    });
    const loop = Animated.loop(turn);
    loop.start();
    return () => loop.stop();
  }, [phase]);

  return (
    <Animated.View
      {...props}
      style={[{ aspectRatio: 1 }, style]}
      onLayout={(event) => {
        setSize(event.nativeEvent.layout);
        onLayout?.(event);
      }}
    >
      {getBarStyles(size).map((bar, index) => (
        <Animated.View
          key={index}
          style={[bar, { backgroundColor, opacity: getBarOpacity(phase, index) }]}
        />
      ))}
    </Animated.View>
  );
}
