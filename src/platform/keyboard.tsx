import type { ViewProps } from 'react-native';
import { KeyboardAvoidingView as DeviceView } from 'react-native-keyboard-controller';

export { KeyboardEvents, KeyboardProvider } from 'react-native-keyboard-controller';

/** Ends above the keyboard, wherever it stands: by itself, the library takes a view's parent for the window. */
export const KeyboardAvoidingView = (props: ViewProps) => (
  <DeviceView {...props} behavior="padding" automaticOffset />
);
