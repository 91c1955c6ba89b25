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
  /** Closes the modal with its animation, then calls `onDismiss`. */
  dismissDialog: () => void;
};

type ModalProps = {
  ref?: Ref<ModalHandle>;
  visible: boolean;
  /** Called after the closing animation. Set `visible` to false here. */
  onDismiss: () => void;
  /** The duration of the closing animation, in milliseconds. */
  duration?: number;
  onShow?: () => void;
  /** Change this to reopen the modal with new content, even while it is closing. */
  contentKey?: number;
};

/** The props that `withModal` passes to the component. `dialogAnim` runs from 0 (hidden) to 1 (shown). */
export type ModalContentProps = { dialogAnim: Animated.Value; dismissDialog: () => void };

/** Wraps a component so that it opens in a separate window with a backdrop. */
export function withModal<Props extends ModalContentProps>(Component: ComponentType<Props>) {
  return function ContentWindow({
    ref,
    visible,
    onDismiss,
    duration = 300,
    onShow,
    contentKey = 0,
    ...props
  }: Omit<Props, keyof ModalContentProps> & ModalProps) {
    const { __ } = useTranslation();
    const tailwind = useTailwind();
    const { matchThemeClass } = useThemeMatcher();
    const { dialogAnim, isClosing, dismissDialog } = useModalAnimation({
      visible,
      contentKey,
      duration,
      onDismiss,
    });
    useImperativeHandle(ref, () => ({ dismissDialog }));

    return (
      <ModalWindow
        visible={visible}
        isClosing={isClosing}
        contentKey={contentKey}
        onShow={onShow}
        onRequestClose={dismissDialog}
        onCovered={onDismiss}
      >
        {/* Render the dialog before the backdrop so that it gets the focus first. */}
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

type ModalAnimationOptions = Pick<ModalProps, 'visible' | 'onDismiss'> & {
  contentKey: number;
  duration: number;
};

/**
 * Animates `dialogAnim` to 1 each time the modal opens, and back to 0 when it is dismissed. Calls `onDismiss` only if
 * the closing animation finishes. If the modal reopens before that, it stays open.
 */
function useModalAnimation({ visible, contentKey, duration, onDismiss }: ModalAnimationOptions) {
  const isMotionReduced = useIsMotionReduced();
  const [dialogAnim] = useState(() => new Animated.Value(0));
  const [isClosing, setIsClosing] = useState(false);
  const shownContentKey = useRef<number>(undefined);

  useEffect(() => {
    shownContentKey.current = visible ? contentKey : undefined;
    if (!visible) dialogAnim.setValue(0);
    else if (isMotionReduced) dialogAnim.setValue(1);
    else Animated.spring(dialogAnim, { ...spring, toValue: 1 }).start();
    return () => {
      shownContentKey.current = undefined;
      dialogAnim.stopAnimation(); // a running closing animation then reports `finished: false`
    };
  }, [visible, contentKey, isMotionReduced, dialogAnim]);

  function dismissDialog() {
    // A slow action may call this after its dialog has closed or been replaced. Don't close the new dialog.
    if (isClosing || shownContentKey.current !== contentKey) return;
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
