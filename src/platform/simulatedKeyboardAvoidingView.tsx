import { useEffect, useState } from 'react';
import type { LayoutChangeEvent, ViewProps } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { getKeyboardHeight, getKeyboardPosition, onKeyboardMove } from './simulatedPhone';

/** Adds the same padding as the native component, but for the simulated keyboard. */
export function KeyboardAvoidingView({ style, onLayout, ...props }: ViewProps) {
  const progress = useSharedValue(getKeyboardPosition().progress);
  const [bottom, setBottom] = useState(0);
  const covered = Math.max(0, bottom - (window.innerHeight - getKeyboardHeight()));
  const padding = useAnimatedStyle(() => ({ paddingBottom: progress.get() * covered }));

  useEffect(() => onKeyboardMove((step) => progress.set(step.progress)).remove, [progress]);

  const measure = (event: LayoutChangeEvent) => {
    onLayout?.(event);
    const { target } = event.nativeEvent as unknown as { target: Element };
    // Measure from the top of the surrounding window, because the window may still be sliding in.
    const top = target.closest('[aria-modal]')?.getBoundingClientRect().top ?? 0;
    setBottom(target.getBoundingClientRect().bottom - top);
  };

  return <Animated.View {...props} style={[style, padding]} onLayout={measure} />;
}
