import type { Key } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { pressBack } from '@/platform/hardwareBack';
import { useHardwareBack } from '@/platform/useHardwareBack';
import { windowRef } from '@/platform/windowRef';
import { WindowContent } from './WindowContent';

type ModalWindowProps = Omit<ModalProps, 'onRequestClose'> & {
  onRequestClose?: () => void;
  /** The content is on its way out: the window takes no press, and the back button means what lies beneath. */
  isClosing?: boolean;
  /** Another value stands for another content in the same window. */
  opening?: Key | null;
};

/** A see-through window over the whole screen, its bars included. What it holds brings its own animation. */
export const ModalWindow = ({
  isClosing = false,
  opening,
  onRequestClose,
  children,
  ...props
}: ModalWindowProps) => (
  <Modal
    ref={windowRef}
    transparent
    animationType="none"
    statusBarTranslucent
    navigationBarTranslucent
    {...props}
    // The system may still ask a window for which another one has just opened above it.
    onRequestClose={pressBack}
  >
    {!isClosing && <BackButton onPress={onRequestClose} />}
    <WindowContent isClosing={isClosing} opening={opening}>
      {children}
    </WindowContent>
  </Modal>
);

/** The window that opened last answers the back button. */
function BackButton({ onPress }: { onPress?: () => void }) {
  useHardwareBack(() => {
    onPress?.();
    return true;
  });
  return null;
}
