import type { ReactNode } from 'react';
import type { TextInput } from 'react-native';
import type {
  KeyboardEventData,
  KeyboardEvents as DeviceEvents,
} from 'react-native-keyboard-controller';
import { onKeyboardEvent } from './playedPhone';

export { KeyboardAvoidingView } from './playedKeyboardAvoidingView';

// A browser makes room for its keyboard by itself and tells nobody: only a played phone has one that covers the app.

type AddListener = (
  name: Parameters<typeof DeviceEvents.addListener>[0],
  listener: (event: KeyboardEventData) => void,
) => { remove: () => void };

export const KeyboardEvents: { addListener: AddListener } = {
  addListener: (wanted, listener) =>
    onKeyboardEvent((name, event) => {
      if (name === wanted) listener(event);
    }),
};

type KeyboardProviderProps = { statusBarTranslucent?: boolean; children?: ReactNode };

export const KeyboardProvider = ({ children }: KeyboardProviderProps) => children;

export function focusField(field: TextInput | null) {
  // A tap brings the keyboard back. This one is for the field alone, not for what can be pressed around it.
  if (field?.isFocused()) (field as unknown as HTMLElement).dispatchEvent(new Event('click'));
  else field?.focus();
}
