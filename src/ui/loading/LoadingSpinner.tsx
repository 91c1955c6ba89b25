import { useEffect, useState } from 'react';
import { Animated, Easing, type ViewProps, type ViewStyle } from 'react-native';
import { useNativeDriver } from '@/platform/nativeDriver';
import { useThemeMatcher } from '../theme/useTheme';

type Size = { width: number; height: number };

/** The eight bars clockwise from the top, each an eighth of a round after the one before. */
export function spinnerBars({ width, height }: Size): ViewStyle[] {
  const side = Math.min(width, height);
  const length = (side * 7) / 23;
  const thickness = (side * 3) / 23;
  const corner = ((Math.SQRT2 - 1) * (side / 2)) / Math.SQRT2;
  const along = corner - thickness / 4;
  const across = corner + thickness / 4;

  const upright = { width: thickness, height: length };
  const lying = { width: length, height: thickness };
  const middleX = { left: (width - thickness) / 2 };
  const middleY = { top: (height - thickness) / 2 };
  const turned = (degrees: number) => ({ ...upright, transform: [{ rotate: `${degrees}deg` }] });

  return [
    { ...upright, ...middleX, top: 0 },
    { ...turned(45), top: along, right: across },
    { ...lying, ...middleY, right: 0 },
    { ...turned(135), bottom: along, right: across },
    { ...upright, ...middleX, bottom: 0 },
    { ...turned(225), bottom: along, left: across },
    { ...lying, ...middleY, left: 0 },
    { ...turned(315), top: along, left: across },
  ].map((bar) => ({ ...bar, position: 'absolute', borderRadius: thickness / 2 }));
}

/** Grows over one round and falls back as the phase passes the bar. */
export const barOpacity = (phase: Animated.Value, bar: number) =>
  phase.interpolate({
    inputRange: [0, bar / 8, bar / 8, 1],
    outputRange: [1 - bar / 8, 1, 0, 1 - bar / 8],
  });

type LoadingSpinnerProps = ViewProps & { color?: string };

/** Square: its caller gives the width. */
export function LoadingSpinner({ color, style, onLayout, ...props }: LoadingSpinnerProps) {
  const { matchTheme } = useThemeMatcher();
  const backgroundColor = color ?? matchTheme('#282828', '#f5f5f5');
  const [size, setSize] = useState<Size>({ width: 0, height: 0 });
  const [phase] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const round = Animated.timing(phase, {
      toValue: 1,
      duration: 1000,
      easing: Easing.linear,
      useNativeDriver,
    });
    const loop = Animated.loop(round);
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
      {spinnerBars(size).map((bar, index) => (
        <Animated.View
          key={index}
          style={[bar, { backgroundColor, opacity: barOpacity(phase, index) }]}
        />
      ))}
    </Animated.View>
  );
}
