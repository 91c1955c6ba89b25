import { type ReactNode, useState } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  type StyleProp,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';
import { type ModalContentProps, withModal } from '../dialogs/withModal';
import { FocusAwareNavigationBar } from '../headers/FocusAwareNavigationBar';
import { useAnimationDuration } from '../motion/useAnimationDuration';
import { View } from '../primitives';
import { useTailwind } from '../theme/TailwindContainer';
import { ThemedBlurView } from '../ThemedBlurView';

type BottomDrawerProps = ModalContentProps & {
  minHeight?: number;
  blurBackground?: boolean;
  useSafeArea?: boolean;
  shouldMoveWithKeyboard?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * How far the drawer extends below the screen, in points. Without this, its spring animation would briefly leave a gap
 * at the bottom.
 */
const overhang = 100;

function BottomDrawer({
  dialogAnim,
  minHeight = 0,
  blurBackground = false,
  useSafeArea = true,
  shouldMoveWithKeyboard = true,
  style,
  children,
}: BottomDrawerProps) {
  const tailwind = useTailwind();
  const keyboard = useKeyboard();
  const window = useWindowDimensions();
  const { top, right, bottom, left } = useSafeAreaInsets();
  const { contentHeight, updateHeight } = useContentHeight();
  const coveredHeight = shouldMoveWithKeyboard ? keyboard.height : 0;
  const Background = blurBackground ? ThemedBlurView : View;

  return (
    <Animated.View
      accessibilityViewIsModal
      style={[
        tailwind('overflow-hidden rounded-t-3xl absolute inset-x-0'),
        {
          bottom: Animated.subtract(shouldMoveWithKeyboard ? keyboard.animatedHeight : 0, overhang),
          minHeight: Animated.multiply(dialogAnim, minHeight + overhang),
          opacity: dialogAnim,
        },
        style,
      ]}
    >
      <FocusAwareNavigationBar />
      <Animated.View style={{ flexGrow: 1, height: Animated.multiply(dialogAnim, contentHeight) }}>
        <Background style={tailwind('flex-1', !blurBackground && 'bg-light-ui dark:bg-dark-ui')}>
          {/* Position the content absolutely so that it keeps its height while the drawer's height is animated. */}
          <View
            className="absolute inset-x-0 top-0"
            style={{
              paddingLeft: left,
              paddingRight: right,
              paddingBottom: overhang + (useSafeArea ? bottom : 0),
              maxHeight: window.height - coveredHeight + overhang - top - 16,
            }}
            onLayout={updateHeight}
          >
            {children}
          </View>
        </Background>
      </Animated.View>
    </Animated.View>
  );
}

function useContentHeight() {
  const duration = useAnimationDuration(300);
  const [contentHeight] = useState(() => new Animated.Value(0));
  const [target, setTarget] = useState(0);

  function updateHeight({ nativeEvent: { layout } }: LayoutChangeEvent) {
    const height = Math.ceil(layout.height);
    if (Math.abs(height - target) <= 1) return;
    setTarget(height);
    Animated.timing(contentHeight, { toValue: height, duration, useNativeDriver: false }).start();
  }
  return { contentHeight, updateHeight };
}

/** A card that slides up from the bottom of the screen, as tall as its content. */
export const BottomDrawerModal = withModal(BottomDrawer);
