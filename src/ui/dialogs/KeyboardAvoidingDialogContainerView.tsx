import { KeyboardAvoidingView } from '@/platform/keyboard';
import type { DialogContainerProps } from './Dialog';

export const KeyboardAvoidingDialogContainerView = ({
  mechanism,
  ...props
}: DialogContainerProps) => <KeyboardAvoidingView {...props} />;
