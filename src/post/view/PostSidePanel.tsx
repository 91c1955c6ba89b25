import type { ReactNode } from 'react';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getInertProps } from '@/platform/getInertProps';
import { useReanimatedKeyboardHeight } from '@/ui/motion/useReanimatedKeyboardHeight';
import { View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { HEADER_HEIGHT } from './postPanel';

export const TABLET_PANEL_WIDTH = 274;

type PostSidePanelProps = {
  /** How far the panel is open, from 0 to 1. */
  tabletPanelAnim: SharedValue<number>;
  isOpen: boolean;
  composer: ReactNode;
  children: ReactNode;
};

export function PostSidePanel({ tabletPanelAnim, isOpen, composer, children }: PostSidePanelProps) {
  const tailwind = useTailwind();
  const insets = useSafeAreaInsets();
  const keyboardHeight = useReanimatedKeyboardHeight();
  const panelStyle = useAnimatedStyle(() => ({
    width: tabletPanelAnim.get() * TABLET_PANEL_WIDTH,
    opacity: tabletPanelAnim.get(),
    paddingBottom: Math.max(keyboardHeight.get(), insets.bottom),
  }));

  return (
    <Animated.View
      style={[
        tailwind('absolute inset-y-0 end-0 overflow-hidden bg-light-ui dark:bg-dark-ui'),
        panelStyle,
      ]}
    >
      {/* The content has a fixed width so that its text doesn't rewrap while the panel opens. */}
      <View
        className="flex-1"
        style={{
          width: TABLET_PANEL_WIDTH,
          paddingTop: insets.top + HEADER_HEIGHT,
          paddingRight: insets.right,
        }}
        {...getInertProps(!isOpen)}
      >
        <View className="flex-1">{children}</View>
        {composer}
      </View>
    </Animated.View>
  );
}
