import { createContext, type Key, useContext, useEffect, useEffectEvent } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { pressBack } from '@/platform/hardwareBack';
import { useHardwareBack } from '@/platform/useHardwareBack';
import { windowRef } from '@/platform/windowRef';
import { useDoubleTapGuard } from './doubleTapGuard';
import { WindowContent } from './WindowContent';

type ModalWindowProps = Omit<ModalProps, 'onRequestClose'> & {
  onRequestClose?: () => void;
  /**
   * Called when another screen opens on top of the one with this window. The window is hidden immediately, and
   * reappears when the user returns, unless you close it here. Defaults to `onRequestClose`.
   */
  onCovered?: () => void;
  /** Set this to true during the closing animation to ignore presses and the back button. */
  isClosing?: boolean;
  /**
   * Change this whenever the window shows new content. Otherwise, the second tap of a double tap could press a new
   * button.
   */
  contentKey?: Key | null;
};

/** Pass this as `onCovered` to reopen the window when the user returns to its screen. */
export const reopenOnReturn = () => {};

/**
 * Set this to true around windows with unfinished work, such as a post that the user is writing. These windows stay
 * open when another screen opens.
 */
export const UnfinishedWorkContext = createContext(false);

/**
 * A transparent full-screen window that also covers the system bars. It opens and closes without an animation, so
 * animate its children. While another screen covers the one that opened it, the window is hidden.
 */
export function ModalWindow({
  visible = true,
  isClosing = false,
  contentKey,
  onRequestClose,
  onCovered = onRequestClose,
  children,
  ...props
}: ModalWindowProps) {
  const isScreenInFront = useIsScreenFocused();
  const isInFront = useContext(UnfinishedWorkContext) || isScreenInFront;
  const isOpen = visible && isInFront;
  const reportCovered = useEffectEvent(() => onCovered?.());
  useEffect(() => {
    if (visible && !isInFront) reportCovered();
  }, [visible, isInFront]);
  // While a sheet slides out, taps already reach the screen below. Guard against double taps as soon as the window
  // closes instead of waiting until its content unmounts.
  useDoubleTapGuard(isOpen);

  return (
    <Modal
      ref={windowRef}
      transparent
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      {...props}
      visible={isOpen}
      // If another window has just opened, Android may notify this one instead. `pressBack` calls the newest window.
      onRequestClose={pressBack}
    >
      {/* Android hides this window while another screen covers it, even if the window stays open because of unfinished
          work. A hidden window must not handle the back button. */}
      {isOpen && isScreenInFront && !isClosing && <BackButton onPress={onRequestClose} />}
      {/* Measure the safe area again, because it can differ from the app's: an iOS sheet doesn't reach the top of the
          screen, and an Android modal extends behind the navigation buttons, unlike the app's main window. */}
      <SafeAreaProvider>
        <WindowContent isClosing={isClosing} contentKey={contentKey}>
          {children}
        </WindowContent>
      </SafeAreaProvider>
    </Modal>
  );
}

/** Handles the back button, unless a newer window is open. */
function BackButton({ onPress }: { onPress?: () => void }) {
  useHardwareBack(() => {
    onPress?.();
    return true;
  });
  return null;
}
