import type { TextInput, ViewProps } from 'react-native';
import {
  KeyboardAvoidingView as DeviceView,
  KeyboardController,
} from 'react-native-keyboard-controller';

export { KeyboardEvents, KeyboardProvider } from 'react-native-keyboard-controller';

/** Ends above the keyboard, wherever it stands: by itself, the library takes a view's parent for the window. */
export const KeyboardAvoidingView = (props: ViewProps) => (
  <DeviceView {...props} behavior="padding" automaticOffset />
);

/** Gives a field the focus and its keyboard, which somebody may have put away while the focus stayed. */
export function focusField(field: TextInput | null) {
  // The field itself does nothing then.
  if (field?.isFocused()) KeyboardController.setFocusTo('current');
  else field?.focus();
}
