import { Modal, type ModalProps } from 'react-native';
import { windowRef } from '@/platform/windowRef';
import { WindowContent } from './WindowContent';

type ModalWindowProps = ModalProps & {
  /** The content is on its way out: the window takes neither a press nor the back button any more. */
  isClosing?: boolean;
  /** Another value stands for another content in the same window. */
  opening?: unknown;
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
    onRequestClose={(event) => !isClosing && onRequestClose?.(event)}
  >
    <WindowContent isClosing={isClosing} opening={opening}>
      {children}
    </WindowContent>
  </Modal>
);
