import { Modal, type ModalProps } from 'react-native';

/** A see-through window over the whole screen, its bars included. What it holds brings its own animation. */
export const ModalWindow = (props: ModalProps) => (
  <Modal
    transparent
    animationType="none"
    statusBarTranslucent
    navigationBarTranslucent
    {...props}
  />
);
