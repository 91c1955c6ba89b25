import { createContext, type Key, useContext, useEffectEvent, useLayoutEffect } from 'react';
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
   * Called when another screen opens on top of this window's screen. The window is then hidden immediately. It
   * reappears when the user returns, unless you close it here. Defaults to `onRequestClose`.
   */
  onCovered?: () => void;
  /** Set this to true during the closing animation to ignore presses and the back button. */
  isClosing?: boolean;
  /** Change this whenever the content changes so that the second tap of a double tap can't press a new button. */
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
 * A full-screen window that also covers the system bars. By default, it is transparent, and opens and closes without an
 * animation, so animate its children. It is hidden while another screen covers the screen that opened it.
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
  // Use a layout effect, because it runs before the effects of the window's content are cleaned up. `onCovered` may still
  // need them, for example to save the text of a field.
  useLayoutEffect(() => {
    if (visible && !isInFront) reportCovered();
  }, [visible, isInFront]);
  // Guard against double taps as soon as the window starts to close, not only when its content unmounts: while the
  // window slides out, taps already reach the screen below.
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
      // Android may send a back press to this window even if a newer one has just opened. `pressBack` passes it on to
      // the newest window.
      onRequestClose={pressBack}
    >
      {/* Don't handle the back button while another screen covers this window. Android hides the window then, even if
          it stays open because of unfinished work. */}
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
