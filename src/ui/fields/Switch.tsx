import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { useNativeDriver } from '@/platform/nativeDriver';
import { resolveHitSlop } from '../buttons/tappableArea';
import { useAnimationDuration } from '../motion/useAnimationDuration';
import { Pressable, View, type PressableProps } from '../primitives';
import type { ColorScheme } from '../theme/classResolver';
import { getColor } from '../theme/palette';
import { useDeviceColorScheme } from '../theme/TailwindContainer';
import { tw } from '../theme/tw';

type TrackColor = { true: string; false: string };

const switchColors: Record<
  ColorScheme,
  { thumb: string; track: TrackColor; disabledTrack: TrackColor }
> = {
  light: {
    thumb: getColor('light-ui'),
    track: { true: getColor('selection-light'), false: getColor('gray-300') },
    disabledTrack: { true: getColor('light-modal-overlay'), false: getColor('gray-200') },
  },
  dark: {
    thumb: getColor('dark-ui'),
    track: { true: getColor('selection-dark'), false: getColor('gray-600') },
    disabledTrack: { true: getColor('dark-modal-overlay'), false: getColor('gray-700') },
  },
};

const thumbTravel = 24;

type SwitchProps = Omit<PressableProps, 'children' | 'className' | 'style' | 'onPress'> & {
  value: boolean;
  onChangeValue?: (value: boolean) => void;
  thumbColor?: string;
  trackColor?: TrackColor;
  style?: StyleProp<ViewStyle>;
};

/** A controlled switch. Its colours always follow the device's colour scheme, even inside a `TailwindContainer`. */
export function Switch({
  value,
  onChangeValue,
  disabled = false,
  thumbColor,
  trackColor,
  style,
  ...props
}: SwitchProps) {
  const colors = switchColors[useDeviceColorScheme()];
  const track = trackColor ?? (disabled ? colors.disabledTrack : colors.track);
  const duration = useAnimationDuration(200);
  const [position] = useState(() => new Animated.Value(value ? thumbTravel : 0));

  useEffect(() => {
    Animated.timing(position, {
      toValue: value ? thumbTravel : 0,
      duration,
      useNativeDriver,
    }).start();
  }, [position, value, duration]);

  return (
    <View className="justify-center" style={style}>
      <Pressable
        accessibilityRole="switch"
        accessibilityState={{ checked: value, disabled: Boolean(disabled) }}
        hitSlop={resolveHitSlop({ width: 48, height: 24 })}
        className="rounded-2.5xl"
        {...props}
        disabled={disabled}
        onPress={() => onChangeValue?.(!value)}
      >
        <View
          className="w-12 h-6 p-0.5 rounded-2.5xl justify-center flip-natural"
          style={{ backgroundColor: value ? track.true : track.false }}
        >
          <Animated.View
            style={[
              tw('w-5 square rounded-full'),
              {
                backgroundColor: thumbColor ?? colors.thumb,
                transform: [{ translateX: position }],
              },
            ]}
          />
        </View>
      </Pressable>
    </View>
  );
}
