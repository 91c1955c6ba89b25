import { createContext, type Key, useContext, useEffect, useEffectEvent } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { pressBack } from '@/platform/hardwareBack';
import { useHardwareBack } from '@/platform/useHardwareBack';
import { windowRef } from '@/platform/windowRef';
import { useShieldOnLeaving } from './fingerShield';
import { WindowContent } from './WindowContent';

type ModalWindowProps = Omit<ModalProps, 'onRequestClose'> & {
  onRequestClose?: () => void;
  /**
   * Called in the place of `onRequestClose` when another screen covers the one that opened the window. The window
   * has gone by then, without any animation, and opens no sooner than its screen is in front again.
   */
  onCovered?: () => void;
  /** The content is on its way out: the window takes no press, and the back button means what lies beneath. */
  isClosing?: boolean;
  /** Another value stands for another content in the same window. */
  opening?: Key | null;
};

/** For `onCovered` of a window whose content is kept elsewhere: it is there again when its screen is. */
export const comeBack = () => {};

/** True around windows in which something is being made that would be lost: they stay, whatever screen comes. */
export const UnfinishedWorkContext = createContext(false);

/**
 * A see-through window over the whole screen, its bars included. What it holds brings its own animation. It belongs
 * to the screen that opened it, and is never seen over another one.
 */
export function ModalWindow({
  visible = true,
  isClosing = false,
  opening,
  onRequestClose,
  onCovered = onRequestClose,
  children,
  ...props
}: ModalWindowProps) {
  const isScreenInFront = useIsScreenFocused();
  const isInFront = useContext(UnfinishedWorkContext) || isScreenInFront;
  const isOpen = visible && isInFront;
  const leave = useEffectEvent(() => onCovered?.());
  useEffect(() => {
    if (visible && !isInFront) leave();
  }, [visible, isInFront]);
  // A sheet that the system slides away lets fingers through at once, and its content goes later.
  useShieldOnLeaving(isOpen);

  return (
    <Modal
      ref={windowRef}
      transparent
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      {...props}
      visible={isOpen}
      // The system may still ask a window for which another one has just opened above it.
      onRequestClose={pressBack}
    >
      {/* Android hides a window while its screen is covered, also one that stays. */}
      {isOpen && isScreenInFront && !isClosing && <BackButton onPress={onRequestClose} />}
      {/* It can have other bars to keep clear of: a sheet leaves the top of the screen free, and Android only the app's
          own window ends beside the system's buttons. */}
      <SafeAreaProvider>
        <WindowContent isClosing={isClosing} opening={opening}>
          {children}
        </WindowContent>
      </SafeAreaProvider>
    </Modal>
  );
}

/** The window that opened last answers the back button. */
function BackButton({ onPress }: { onPress?: () => void }) {
  useHardwareBack(() => {
    onPress?.();
    return true;
  });
  return null;
}
