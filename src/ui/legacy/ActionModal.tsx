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
import { useWindowMotion } from './useWindowMotion';

export type ActionModalHandle = {
  startAnimation: () => void;
  dismissWithAnimation: () => void;
  dismissWithoutAnimation: () => void;
};

export type ActionModalProps = ViewProps & {
  ref?: Ref<ActionModalHandle>;
  /** Called when it must go; its owner then removes it. */
  onDismiss: () => void;
  /** What a press beside it and the back button do in the place of closing it. */
  onRequestClose?: () => void;
  showAnimationDuration?: number;
  onShowAnimationComplete?: () => void;
  /** Of the box on a tablet. */
  width?: number;
  height?: number;
  maxHeight?: number;
  /** For the window as well as the box in it. */
  heightStyle?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  /** How far the whole screen is darkened. */
  backgroundOpacity?: number;
  /** Whether a phone's sheet has round corners. */
  rounded?: boolean;
  children?: ReactNode;
};

/** The older screens' window for a short choice: a sheet on a phone, a box in the middle of a tablet. */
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
  const isClosing = useRef(false);
  const [isLeaving, setIsLeaving] = useState(false);
  const isOpening = useRef(false);
  const { dimming, shift, move } = useWindowMotion();

  function startAnimation() {
    const duration = showAnimationDuration || 150;
    const rise =
      isTablet && !isMotionReduced
        ? Animated.spring(shift, { toValue: 0, useNativeDriver })
        : move(shift, 0, duration);
    isOpening.current = true;
    Animated.parallel([rise, move(dimming, 1, duration)]).start(({ finished }) => {
      if (!finished) return;
      isOpening.current = false;
      onShowAnimationComplete?.();
    });
  }

  function dismissWithAnimation() {
    if (isClosing.current) return;
    isClosing.current = true;
    setIsLeaving(true);
    Animated.parallel([move(dimming, 0, 100), move(shift, 1, 200)]).start(() => onDismiss());
  }

  const leave = onRequestClose ?? dismissWithAnimation;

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
    <ModalWindow isClosing={isLeaving} onRequestClose={leave} onCovered={onDismiss}>
      {!isTablet && <FocusAwareNavigationBar style="dark" />}
      <PlainView
        {...props}
        pointerEvents="box-none"
        style={[styles.frame, isTablet && styles.middle, heightStyle]}
        onLayout={(event) => !isOpening.current && onLayout?.(event)}
      >
        <Animated.View
          accessibilityViewIsModal
          onAccessibilityEscape={leave}
          style={[
            styles.box,
            isTablet ? styles.tabletBox : rounded && styles.roundedSheet,
            size,
            { backgroundColor },
            {
              transform: [
                {
                  translateY: shift.interpolate({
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
        // There a touch beside the box comes from the pointer that has just opened it.
        pointerEvents={Settings.IS_CHROMEBOOK ? 'none' : 'auto'}
        style={StyleSheet.absoluteFill}
        onPress={leave}
      >
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            {
              backgroundColor:
                backgroundOpacity === undefined
                  ? UIColor.blackOverlay
                  : `rgba(0, 0, 0, ${backgroundOpacity})`,
              opacity: dimming,
            },
          ]}
        />
      </Pressable>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  // Before the dimmed ground, so that the focus goes to the box first.
  frame: { position: 'absolute', inset: 0, zIndex: 1, justifyContent: 'flex-end' },
  middle: { justifyContent: 'center', alignItems: 'center' },
  box: { maxWidth: '100%', overflow: 'hidden', boxShadow: '0 2px 12px rgba(0, 0, 0, 0.24)' },
  tabletBox: { paddingVertical: 4, borderRadius: 4 },
  roundedSheet: { borderTopLeftRadius: 12, borderTopRightRadius: 12 },
});
