/*
 * Renders a titled button that shows or hides its children below it. Whether it is open comes from
 * the caller or from the section's own state, and both end in `isOpen`, which drives the arrow,
 * the title's style, the accessibility hint and the content. A press goes through `toggle`, which
 * updates whichever side owns the state.
 */
import { useState, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut, useAnimatedStyle } from 'react-native-reanimated';
import { useTranslation } from '@/i18n/IntlProvider';
import { Icon } from '@/ui/icons/Icon';
import { useWithTiming } from '@/ui/motion/useWithTiming';
import { Pressable, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';

type AccordionSectionProps = {
  title: string;
  /** If undefined, the section manages its own state and never calls `onExpandedChange`. */
  isExpanded?: boolean;
  onExpandedChange?: (isExpanded: boolean) => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

export function AccordionSection({
  title,
  isExpanded,
  onExpandedChange,
  contentContainerStyle,
  children,
}: AccordionSectionProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const selectedColorStyle = useSelectedTextColorStyle();
  const withTiming = useWithTiming();
  const [ownState, setOwnState] = useState(false);
  // An explicit false counts as the caller's choice and keeps the section closed. The own state,
  // which starts closed, applies when nothing is passed.
  const isOpen = isExpanded ?? ownState;
  // At 90 degrees, the chevron that pointed right points down. Mirroring for right-to-left is done
  // by a separate outer view, because this style already sets `transform`.
  const arrowStyle = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(isOpen ? '90deg' : '0deg') }],
  }));

  // With a caller in charge, a press just reports the wanted state. The section stays as it is
  // until a new `isExpanded` arrives.
  function toggle() {
    if (isExpanded === undefined) setOwnState(!isOpen);
    else onExpandedChange?.(!isOpen);
  }

  // The children are mounted only while the section is open, so state inside them is lost when it
  // closes.
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={title}
        accessibilityState={{ expanded: isOpen }}
        accessibilityHint={isOpen ? __('Press to collapse') : __('Press to expand')}
        className="min-h-11 flex-row-natural items-center gap-x-1"
        onPress={toggle}
      >
        {({ pressed }) => (
          <>
            <AppText
              variant={isOpen ? 'heading-4' : 'body-copy'}
              className={secondaryTextClass}
              style={pressed && selectedColorStyle}
            >
              {title}
            </AppText>
            <View className="rtl:-scale-x-100">
              <Animated.View style={arrowStyle}>
                <Icon
                  name="chevron_right_center"
                  size={20}
                  className={secondaryTextClass}
                  style={pressed && selectedColorStyle}
                />
              </Animated.View>
            </View>
          </>
        )}
      </Pressable>
      {isOpen && (
        <Animated.View
          entering={FadeIn}
          exiting={FadeOut}
          style={[
            tailwind('mt-1 rounded-2xl bg-light-ui-200 dark:bg-dark-ui-200'),
            contentContainerStyle,
          ]}
        >
          {children}
        </Animated.View>
      )}
    </View>
  );
}
