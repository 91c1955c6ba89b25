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
import { useTailwind } from '../theme/TailwindContainer';
import { type ModalContentProps, withModal } from './withModal';

type CenterBoxProps = ModalContentProps & {
  children?: ReactNode | ((box: { onRequestClose: () => void }) => ReactNode);
  style?: StyleProp<ViewStyle>;
  shouldMoveWithKeyboard?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
};

const margin = 16;

function CenterBox({
  dialogAnim,
  dismissDialog,
  children,
  style,
  shouldMoveWithKeyboard = true,
  onLayout,
}: CenterBoxProps) {
  const tailwind = useTailwind();
  const keyboard = useKeyboard();
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [boxHeight, setBoxHeight] = useState(0);

  const coveredHeight = shouldMoveWithKeyboard ? atLeast(keyboard.animatedHeight, bottom) : bottom;
  const position = dialogAnim.interpolate({
    inputRange: [0, 1],
    outputRange: [window.height, (window.height - margin + top - boxHeight) / 2],
  });
  const availableHeight = window.height - top - (keyboard.visible ? keyboard.height : bottom);

  return (
    <Animated.View
      accessibilityViewIsModal
      accessibilityRole="alert"
      style={[
        tailwind('bg-light-ui dark:bg-dark-ui rounded-2xl shadow items-center self-center'),
        {
          maxHeight: availableHeight - 2 * margin,
          opacity: dialogAnim,
          transform: [
            { translateY: Animated.subtract(position, Animated.divide(coveredHeight, 2)) },
          ],
        },
        style,
      ]}
      onLayout={(event) => {
        onLayout?.(event);
        setBoxHeight(event.nativeEvent.layout.height);
      }}
    >
      {typeof children === 'function' ? children({ onRequestClose: dismissDialog }) : children}
    </Animated.View>
  );
}

/**
 * Returns the keyboard's animated height or the bottom inset, whichever is larger. Don't add them up, because the open
 * keyboard also covers the inset.
 */
const atLeast = (height: Animated.Value, minimum: number) =>
  height.interpolate({
    inputRange: [minimum, minimum + 1],
    outputRange: [minimum, minimum + 1],
    extrapolateLeft: 'clamp',
  });

/** A modal box that slides up to the centre of the space above the keyboard. */
export const CenterBoxModal = withModal(CenterBox);
