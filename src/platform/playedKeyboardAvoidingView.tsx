import { useEffect, useState } from 'react';
import type { LayoutChangeEvent, View, ViewProps } from 'react-native';
import Animated, {
  useAnimatedRef,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { keyboardHeight, keyboardStep, onKeyboardMove } from './playedPhone';

type KeyboardAvoidingViewProps = ViewProps & { behavior: 'padding'; automaticOffset?: boolean };

/** Makes the room that the device's own view makes: without `automaticOffset` it takes its parent for the window. */
export function KeyboardAvoidingView({
  behavior,
  automaticOffset = false,
  style,
  onLayout,
  ...props
}: KeyboardAvoidingViewProps) {
  const view = useAnimatedRef<View>();
  const progress = useSharedValue(keyboardStep().progress);
  const [end, setEnd] = useState(0);
  const covered = Math.max(0, end - (window.innerHeight - keyboardHeight()));
  const room = useAnimatedStyle(() => ({ paddingBottom: progress.get() * covered }));

  useEffect(() => onKeyboardMove((step) => progress.set(step.progress)).remove, [progress]);

  const measure = (event: LayoutChangeEvent) => {
    onLayout?.(event);
    const { y, height } = event.nativeEvent.layout;
    if (!automaticOffset) return setEnd(y + height);
    view.current?.measureInWindow((_x, top) => setEnd(top + height));
  };

  return <Animated.View {...props} ref={view} style={[style, room]} onLayout={measure} />;
}
