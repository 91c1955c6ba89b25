import { type ReactNode, useState } from 'react';
import { Animated, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Backdrop } from '../dialogs/Backdrop';
import { ModalWindow } from '../dialogs/ModalWindow';
import { FocusAwareNavigationBar } from '../headers/FocusAwareNavigationBar';
import { useAppearance } from '../motion/useAppearance';
import { ScrollView, View } from '../primitives';
import { useTailwind } from '../theme/TailwindContainer';

type CardWindowProps = {
  visible: boolean;
  /** Asks the owner to turn `visible` off: the backdrop, the back button or the escape gesture was used. */
  onRequestClose: () => void;
  /** Of coming and going, in milliseconds. */
  duration?: number;
  /** Stands in the middle of the screen, and not on its bottom edge. */
  isCentered?: boolean;
  children: ReactNode;
  /** Lies over the card, in the same window. */
  overlay?: ReactNode;
};

/** A window with a card as tall as its content, which rises from below. What it holds begins anew at each opening. */
export function CardWindow({ visible, duration, ...props }: CardWindowProps) {
  const { appearance, isDrawn } = useAppearance(visible, { duration });
  return (
    <ModalWindow visible={isDrawn} isClosing={!visible} onRequestClose={props.onRequestClose}>
      <CardWindowContent {...props} appearance={appearance} />
    </ModalWindow>
  );
}

function CardWindowContent({
  appearance,
  onRequestClose,
  isCentered = false,
  children,
  overlay,
}: Omit<CardWindowProps, 'visible' | 'duration'> & { appearance: Animated.Value }) {
  const tailwind = useTailwind();
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  const hidden = isCentered || height === 0 ? window.height : height;

  return (
    <View
      className={['flex-1', isCentered ? 'justify-center items-center' : 'justify-end']}
      style={{ paddingTop: insets.top }}
    >
      {!isCentered && <FocusAwareNavigationBar />}
      <Backdrop appearance={appearance} onPress={onRequestClose} />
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
                translateY: appearance.interpolate({
                  inputRange: [0, 1],
                  outputRange: [hidden, 0],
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
