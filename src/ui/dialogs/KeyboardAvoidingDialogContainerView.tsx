import { KeyboardAvoidingView } from '@/platform/keyboard';
import type { DialogContainerProps } from './Dialog';

/** Keeps a dialog's card above the keyboard. */
export const KeyboardAvoidingDialogContainerView = ({
  mechanism,
  ...props
}: DialogContainerProps) => <KeyboardAvoidingView {...props} />;
