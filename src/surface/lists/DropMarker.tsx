import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { View } from '@/ui/primitives';
import { COLLAPSED_WISH_HEIGHT, MAX_WISH_WIDTH, WISH_GAP } from './cardSizes';

type SeparatorProps = { style?: StyleProp<ViewStyle> };

/** Marks the gap in a horizontal list where a dragged post would be dropped. */
export const HorizontalSeparator = ({ style }: SeparatorProps) => (
  <View
    className="items-center"
    style={[{ width: WISH_GAP, height: COLLAPSED_WISH_HEIGHT }, style]}
  >
    <View className="w-2 h-2 rounded-full bg-canary-400" />
    <View className="flex-1 w-1 -mt-1 rounded-full bg-canary-400" />
  </View>
);

/** Marks the gap in a vertical list where a dragged post would be dropped. */
export const VerticalSeparator = ({ style }: SeparatorProps) => (
  <View
    className="flex-row items-center"
    style={[{ width: MAX_WISH_WIDTH, height: WISH_GAP }, style]}
  >
    <View className="w-2 h-2 rounded-full bg-canary-400" />
    <View className="flex-1 h-1 -mx-1 rounded-full bg-canary-400" />
    <View className="w-2 h-2 rounded-full bg-canary-400" />
  </View>
);

type DropMarkerProps = { separator: SharedValue<number>; isHorizontal: boolean };

export function DropMarker({ separator, isHorizontal }: DropMarkerProps) {
  const step = WISH_GAP + (isHorizontal ? MAX_WISH_WIDTH : COLLAPSED_WISH_HEIGHT);
  const positionStyle = useAnimatedStyle(() => {
    const distance = Math.max(0, separator.get()) * step;
    return {
      display: separator.get() < 0 ? 'none' : 'flex',
      transform: [isHorizontal ? { translateX: distance } : { translateY: distance }],
    };
  });
  return (
    <Animated.View
      testID="drop-marker"
      style={[{ position: 'absolute', pointerEvents: 'none' }, positionStyle]}
    >
      {isHorizontal ? <HorizontalSeparator /> : <VerticalSeparator />}
    </Animated.View>
  );
}
