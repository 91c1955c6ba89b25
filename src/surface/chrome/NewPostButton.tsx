import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity, type PressableOpacityProps } from '@/ui/buttons/PressableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { AppLoadingIndicator } from '@/ui/loading/AppLoadingIndicator';
import { useWithTiming } from '@/ui/motion/useWithTiming';
import { View } from '@/ui/primitives';
import { Slot, type SlotContent } from '@/ui/Slot';
import { getColor } from '@/ui/theme/palette';

type NewPostButtonProps = Omit<PressableOpacityProps, 'children'> & {
  /** If false, the button shrinks until it disappears, and can't be pressed. */
  isVisible?: boolean;
  isLoading?: boolean;
  /** Replaces the plus icon. */
  Content?: SlotContent;
  iconColor?: string;
  buttonContainerStyle?: StyleProp<ViewStyle>;
};

export function NewPostButton({
  isVisible = true,
  isLoading = false,
  Content,
  disabled = !isVisible,
  iconColor,
  buttonContainerStyle,
  ...props
}: NewPostButtonProps) {
  const { __ } = useTranslation();
  const withTiming = useWithTiming();
  const presence = useSharedValue(isVisible ? 1 : 0);
  useEffect(() => {
    presence.set(withTiming(isVisible ? 1 : 0, { duration: 250 }));
  }, [isVisible, presence, withTiming]);
  const presenceStyle = useAnimatedStyle(() => ({
    opacity: presence.get(),
    transform: [{ scale: presence.get() }],
  }));

  return (
    <Animated.View style={presenceStyle}>
      <PressableOpacity
        accessibilityLabel={__('New post')}
        accessibilityRole="button"
        {...props}
        disabled={disabled}
      >
        {isLoading ? (
          <AppLoadingIndicator
            color={iconColor === 'black' ? 'light' : 'dark'}
            className="w-14 aspect-square"
          />
        ) : (
          <View
            className="w-14 aspect-square rounded-full items-center justify-center bg-corkel-pink"
            style={[{ boxShadow: discShadow }, buttonContainerStyle]}
          >
            {Content ? (
              <Slot content={Content} />
            ) : (
              <Icon name="plus_thick" size={20} color={iconColor ?? getColor('light-text')} />
            )}
          </View>
        )}
      </PressableOpacity>
    </Animated.View>
  );
}

const discShadow = '0 2px 2px rgba(0, 0, 0, 0.16), inset 0 3px 3px rgba(0, 0, 0, 0.12)';
