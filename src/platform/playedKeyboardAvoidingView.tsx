import { useEffect, useState } from 'react';
import type { LayoutChangeEvent, View, ViewProps } from 'react-native';
import Animated, {
  useAnimatedRef,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { keyboardHeight, keyboardStep, onKeyboardMove } from './playedPhone';

/** Makes the room that the device's own view makes. */
export function KeyboardAvoidingView({ style, onLayout, ...props }: ViewProps) {
  const view = useAnimatedRef<View>();
  const progress = useSharedValue(keyboardStep().progress);
  const [end, setEnd] = useState(0);
  const covered = Math.max(0, end - (window.innerHeight - keyboardHeight()));
  const room = useAnimatedStyle(() => ({ paddingBottom: progress.get() * covered }));

  useEffect(() => onKeyboardMove((step) => progress.set(step.progress)).remove, [progress]);

  const measure = (event: LayoutChangeEvent) => {
    onLayout?.(event);
    view.current?.measureInWindow((_x, top, _width, height) => setEnd(top + height));
  };

  return <Animated.View {...props} ref={view} style={[style, room]} onLayout={measure} />;
}
