import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View as PlainView,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { useFormFactor } from '@/core/layout/useLayout';
import { Settings } from '@/core/Settings';
import { useTranslation } from '@/i18n/IntlProvider';
import { useNativeDriver } from '@/platform/nativeDriver';
import { ModalWindow } from '../dialogs/ModalWindow';
import { FocusAwareNavigationBar } from '../headers/FocusAwareNavigationBar';
import { useIsMotionReduced } from '../motion/useAnimationDuration';
import { SafeAreaView } from '../primitives';
import { UIColor } from './styles';
import { useSlideAnimation } from './useSlideAnimation';

export type ActionModalHandle = {
  startAnimation: () => void;
  dismissWithAnimation: () => void;
  dismissWithoutAnimation: () => void;
};

export type ActionModalProps = ViewProps & {
  ref?: Ref<ActionModalHandle>;
  /** Called when the modal has closed. Unmount it here. */
  onDismiss: () => void;
  /**
   * Called when the user presses the back button or outside the modal. If set, the modal doesn't close automatically,
   * so close it through its `ref`.
   */
  onRequestClose?: () => void;
  showAnimationDuration?: number;
  onShowAnimationComplete?: () => void;
  /** The width of the box on a tablet. */
  width?: number;
  height?: number;
  maxHeight?: number;
  /** Applied to the box and to the view around it. */
  heightStyle?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  /** The opacity of the black backdrop. */
  backgroundOpacity?: number;
  /** Whether the sheet on a phone has rounded corners. */
  rounded?: boolean;
  children?: ReactNode;
};

/** The older screens' modal: a bottom sheet on phones, a centred box on tablets. */
export function ActionModal({
  ref,
  onDismiss,
  onRequestClose,
  showAnimationDuration,
  onShowAnimationComplete,
  width,
  height,
  maxHeight,
  heightStyle,
  style,
  backgroundColor = UIColor.white,
  backgroundOpacity,
  rounded = false,
  onLayout,
  children,
  ...props
}: ActionModalProps) {
  const { __ } = useTranslation();
  const window = useWindowDimensions();
  const isTablet = useFormFactor() === 'tablet';
  const isMotionReduced = useIsMotionReduced();
  const hasStartedClosing = useRef(false);
  const [isClosing, setIsClosing] = useState(false);
  const isOpening = useRef(false);
  const { backdropOpacity, offset, animate } = useSlideAnimation();

  function startAnimation() {
    const duration = showAnimationDuration || 150;
    const slideIn =
      isTablet && !isMotionReduced
        ? Animated.spring(offset, { toValue: 0, useNativeDriver })
        : animate(offset, 0, duration);
    isOpening.current = true;
    Animated.parallel([slideIn, animate(backdropOpacity, 1, duration)]).start(({ finished }) => {
      if (!finished) return;
      isOpening.current = false;
      onShowAnimationComplete?.();
    });
  }

  function dismissWithAnimation() {
    if (hasStartedClosing.current) return;
    hasStartedClosing.current = true;
    setIsClosing(true);
    Animated.parallel([animate(backdropOpacity, 0, 100), animate(offset, 1, 200)]).start(() =>
      onDismiss(),
    );
  }

  const requestClose = onRequestClose ?? dismissWithAnimation;

  useImperativeHandle(ref, () => ({
    startAnimation,
    dismissWithAnimation,
    dismissWithoutAnimation: onDismiss,
  }));
  const open = useEffectEvent(startAnimation);
  useEffect(() => open(), []);

  const size: ViewStyle = {
    width: isTablet ? width || 320 : window.width,
    height,
    maxHeight: maxHeight ?? '100%',
  };
  return (
    <ModalWindow isClosing={isClosing} onRequestClose={requestClose} onCovered={onDismiss}>
      {!isTablet && <FocusAwareNavigationBar style="dark" />}
      <PlainView
        {...props}
        pointerEvents="box-none"
        style={[styles.frame, isTablet && styles.middle, heightStyle]}
        onLayout={(event) => !isOpening.current && onLayout?.(event)}
      >
        <Animated.View
          accessibilityViewIsModal
          onAccessibilityEscape={requestClose}
          style={[
            styles.box,
            isTablet ? styles.tabletBox : rounded && styles.roundedSheet,
            size,
            { backgroundColor },
            {
              transform: [
                {
                  translateY: offset.interpolate({
                    inputRange: [0, 1],
                    outputRange: [0, window.height],
                  }),
                },
              ],
            },
            heightStyle,
            style,
          ]}
        >
          <SafeAreaView edges={isTablet ? [] : ['right', 'bottom', 'left']} className="flex-shrink">
            {children}
          </SafeAreaView>
        </Animated.View>
      </PlainView>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={__('Dismiss')}
        // Ignore presses on Chromebooks, where the click that opens the modal would also hit the backdrop and close it.
        pointerEvents={Settings.IS_CHROMEBOOK ? 'none' : 'auto'}
        style={StyleSheet.absoluteFill}
        onPress={requestClose}
      >
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            {
              backgroundColor:
                backgroundOpacity === undefined
                  ? UIColor.blackOverlay
                  : `rgba(0, 0, 0, ${backgroundOpacity})`,
              opacity: backdropOpacity,
            },
          ]}
        />
      </Pressable>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  // The box is rendered before the backdrop so that it gets the focus first. The `zIndex` keeps it in front.
  frame: { position: 'absolute', inset: 0, zIndex: 1, justifyContent: 'flex-end' },
  middle: { justifyContent: 'center', alignItems: 'center' },
  box: { maxWidth: '100%', overflow: 'hidden', boxShadow: '0 2px 12px rgba(0, 0, 0, 0.24)' },
  tabletBox: { paddingVertical: 4, borderRadius: 4 },
  roundedSheet: { borderTopLeftRadius: 12, borderTopRightRadius: 12 },
});
