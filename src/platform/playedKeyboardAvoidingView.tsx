import { useEffect, useState } from 'react';
import type { LayoutChangeEvent, ViewProps } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { keyboardHeight, keyboardStep, onKeyboardMove } from './playedPhone';

/** Makes the room that the device's own view makes. */
export function KeyboardAvoidingView({ style, onLayout, ...props }: ViewProps) {
  const progress = useSharedValue(keyboardStep().progress);
  const [end, setEnd] = useState(0);
  const covered = Math.max(0, end - (window.innerHeight - keyboardHeight()));
  const room = useAnimatedStyle(() => ({ paddingBottom: progress.get() * covered }));

  useEffect(() => onKeyboardMove((step) => progress.set(step.progress)).remove, [progress]);

  const measure = (event: LayoutChangeEvent) => {
    onLayout?.(event);
    const { target } = event.nativeEvent as unknown as { target: Element };
    // Android moves the whole window when that slides in.
    const top = target.closest('[aria-modal]')?.getBoundingClientRect().top ?? 0;
    setEnd(target.getBoundingClientRect().bottom - top);
  };

  return <Animated.View {...props} style={[style, room]} onLayout={measure} />;
}
