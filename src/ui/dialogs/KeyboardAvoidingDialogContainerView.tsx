import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import type { DialogContainerProps } from './Dialog';

/** Keeps a dialog's card above the keyboard. */
export const KeyboardAvoidingDialogContainerView = ({
  mechanism,
  ...props
}: DialogContainerProps) => <KeyboardAvoidingView {...props} behavior="padding" />;
