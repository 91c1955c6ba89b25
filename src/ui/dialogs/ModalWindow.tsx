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
   * Called when another screen covers the one that opened this window. The window is then hidden without an animation,
   * until its screen is in front again. Defaults to `onRequestClose`.
   */
  onCovered?: () => void;
  /** Whether the closing animation is running. If so, the window ignores presses and the back button. */
  isClosing?: boolean;
  /** Change this whenever the window shows new content. */
  contentKey?: Key | null;
};

/** Pass this as `onCovered` to reopen the window when the user returns to its screen. */
export const reopenOnReturn = () => {};

/** Whether the windows inside contain unfinished work. If so, they stay open when another screen opens. */
export const UnfinishedWorkContext = createContext(false);

/**
 * A transparent full-screen window that also covers the system bars. The children animate themselves. The window
 * belongs to the screen that opened it, and is hidden while another screen is in front.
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
  // Guard against double taps as soon as the window closes, not when its content unmounts: while a sheet slides out,
  // taps already reach the screen below.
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
      // If another window has just opened, Android may send this event to the previous one. `pressBack` passes it on.
      onRequestClose={pressBack}
    >
      {/* Android hides a window while another screen covers it, even if the window stays open to keep unfinished work.
          Don't let a hidden window handle the back button. */}
      {isOpen && isScreenInFront && !isClosing && <BackButton onPress={onRequestClose} />}
      {/* The insets may differ from the app's: an iOS sheet doesn't reach the top of the screen, and on Android only
          the app's own window ends at the navigation buttons. */}
      <SafeAreaProvider>
        <WindowContent isClosing={isClosing} contentKey={contentKey}>
          {children}
        </WindowContent>
      </SafeAreaProvider>
    </Modal>
  );
}

/** Handles the back button. If several windows are open, the newest one handles it. */
function BackButton({ onPress }: { onPress?: () => void }) {
  useHardwareBack(() => {
    onPress?.();
    return true;
  });
  return null;
}
