import {
  type ComponentType,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { useIsMotionReduced } from '../motion/useAnimationDuration';
import { useTailwind } from '../theme/TailwindContainer';
import { useThemeMatcher } from '../theme/useTheme';
import { ModalWindow } from './ModalWindow';

export type ModalHandle = {
  /** Closes with the animation; `onDismiss` follows. */
  dismissDialog: () => void;
};

export type ModalProps = {
  ref?: Ref<ModalHandle>;
  visible: boolean;
  /** Called when the closing animation has ended: now `visible` turns false. */
  onDismiss: () => void;
  /** How long closing takes, in milliseconds. */
  duration?: number;
  onShow?: () => void;
  /** Another value opens the modal anew for another content, even while it is closing. */
  opening?: number;
};

/** What the wrapped component gets: its appearance from 0 to 1, and the way out. */
export type ModalContentProps = { dialogAnim: Animated.Value; dismissDialog: () => void };

/** Shows a component in a window of its own, over a dimmed screen that closes it when pressed. */
export function withModal<Props extends ModalContentProps>(Component: ComponentType<Props>) {
  return function ContentWindow({
    ref,
    visible,
    onDismiss,
    duration = 300,
    onShow,
    opening = 0,
    ...props
  }: Omit<Props, keyof ModalContentProps> & ModalProps) {
    const { __ } = useTranslation();
    const tailwind = useTailwind();
    const { matchThemeClass } = useThemeMatcher();
    const { dialogAnim, isClosing, dismissDialog } = useDismissibleAppearance({
      visible,
      opening,
      duration,
      onDismiss,
    });
    useImperativeHandle(ref, () => ({ dismissDialog }));

    return (
      <ModalWindow
        visible={visible}
        isClosing={isClosing}
        opening={opening}
        onShow={onShow}
        onRequestClose={dismissDialog}
        onCovered={onDismiss}
      >
        {/* Before the backdrop, so that the focus goes to the dialog first. */}
        <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, { zIndex: 1 }]}>
          <Component
            {...(props as unknown as Props)}
            dialogAnim={dialogAnim}
            dismissDialog={dismissDialog}
          />
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={__('Dismiss modal')}
          style={StyleSheet.absoluteFill}
          onPress={dismissDialog}
          onAccessibilityEscape={dismissDialog}
        >
          <Animated.View
            style={[
              StyleSheet.absoluteFill,
              tailwind(matchThemeClass('bg-light-modal-popover', 'bg-dark-modal')),
              { opacity: dialogAnim },
            ]}
          />
        </Pressable>
      </ModalWindow>
    );
  };
}

type Opening = Pick<ModalProps, 'visible' | 'onDismiss'> & { opening: number; duration: number };

/**
 * Springs to 1 at each opening, and back to 0 when dismissed. Only a closing that has run to its end reports
 * `onDismiss`: the next opening may come before that, and then stays.
 */
function useDismissibleAppearance({ visible, opening, duration, onDismiss }: Opening) {
  const isMotionReduced = useIsMotionReduced();
  const [dialogAnim] = useState(() => new Animated.Value(0));
  const [isClosing, setIsClosing] = useState(false);
  const shownOpening = useRef<number>(undefined);

  useEffect(() => {
    shownOpening.current = visible ? opening : undefined;
    if (!visible) dialogAnim.setValue(0);
    else if (isMotionReduced) dialogAnim.setValue(1);
    else Animated.spring(dialogAnim, { ...spring, toValue: 1 }).start();
    return () => {
      shownOpening.current = undefined;
      dialogAnim.stopAnimation(); // a closing under way thus ends unfinished
    };
  }, [visible, opening, isMotionReduced, dialogAnim]);

  function dismissDialog() {
    // An action may call this long after its own dialog has gone.
    if (isClosing || shownOpening.current !== opening) return;
    setIsClosing(true);
    Animated.timing(dialogAnim, {
      toValue: 0,
      duration: isMotionReduced ? 0 : duration,
      useNativeDriver: false,
    }).start(({ finished }) => {
      setIsClosing(false);
      if (finished) onDismiss();
    });
  }
  return { dialogAnim, isClosing, dismissDialog };
}

const spring = { stiffness: 320, damping: 32, mass: 1, useNativeDriver: false };
