import { Modal, type ModalProps } from 'react-native';
import { windowRef } from '@/platform/windowRef';

/** A see-through window over the whole screen, its bars included. What it holds brings its own animation. */
export const ModalWindow = (props: ModalProps) => (
  <Modal
    ref={windowRef}
    transparent
    animationType="none"
    statusBarTranslucent
    navigationBarTranslucent
    {...props}
  />
);
