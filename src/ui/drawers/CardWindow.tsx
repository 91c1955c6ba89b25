import { type ReactNode, useState } from 'react';
import { Animated, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Backdrop } from '../dialogs/Backdrop';
import { ModalWindow } from '../dialogs/ModalWindow';
import { FocusAwareNavigationBar } from '../headers/FocusAwareNavigationBar';
import { useOverlayAnimation } from '../motion/useOverlayAnimation';
import { ScrollView, View } from '../primitives';
import { useTailwind } from '../theme/TailwindContainer';

type CardWindowProps = {
  visible: boolean;
  /**
   * Called when the user presses the backdrop or back button, or uses the escape gesture. Set `visible` to false here.
   */
  onRequestClose: () => void;
  /** See `ModalWindow`. Defaults to `onRequestClose`. */
  onCovered?: () => void;
  /** The duration of the opening and closing animations, in milliseconds. */
  duration?: number;
  /** Centres the card instead of attaching it to the bottom of the screen. */
  isCentered?: boolean;
  children: ReactNode;
  /** Rendered on top of the card, in the same window. */
  overlay?: ReactNode;
};

/** A card that is as tall as its content and slides up from below. The content is mounted each time the card opens. */
export function CardWindow({ visible, duration, onCovered, ...props }: CardWindowProps) {
  const { progress, isRendered } = useOverlayAnimation(visible, { duration });
  return (
    <ModalWindow
      visible={isRendered}
      isClosing={!visible}
      onRequestClose={props.onRequestClose}
      onCovered={onCovered}
    >
      <CardWindowContent {...props} progress={progress} />
    </ModalWindow>
  );
}

function CardWindowContent({
  progress,
  onRequestClose,
  isCentered = false,
  children,
  overlay,
}: Omit<CardWindowProps, 'visible' | 'duration' | 'onCovered'> & { progress: Animated.Value }) {
  const tailwind = useTailwind();
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  const hiddenOffset = isCentered || height === 0 ? window.height : height;

  return (
    <View
      className={['flex-1', isCentered ? 'justify-center items-center' : 'justify-end']}
      style={{ paddingTop: insets.top }}
    >
      {!isCentered && <FocusAwareNavigationBar />}
      <Backdrop opacity={progress} onPress={onRequestClose} />
      <Animated.View
        accessibilityViewIsModal
        onAccessibilityEscape={onRequestClose}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[
          tailwind(
            'flex-shrink overflow-hidden bg-light-ui dark:bg-dark-ui',
            isCentered ? 'w-[512px] max-w-full rounded-3xl' : 'rounded-t-3xl',
          ),
          {
            transform: [
              {
                translateY: progress.interpolate({
                  inputRange: [0, 1],
                  outputRange: [hiddenOffset, 0],
                }),
              },
            ],
          },
        ]}
      >
        <ScrollView
          className="flex-grow-0"
          style={{ paddingLeft: insets.left, paddingRight: insets.right }}
          bounces={false}
        >
          <View style={!isCentered && { paddingBottom: Math.max(24, insets.bottom) }}>
            {children}
          </View>
        </ScrollView>
      </Animated.View>
      {overlay}
    </View>
  );
}
