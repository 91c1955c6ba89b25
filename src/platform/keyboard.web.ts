import type { ReactNode } from 'react';
import type { TextInput } from 'react-native';
import type {
  KeyboardEventData,
  KeyboardEvents as DeviceEvents,
} from 'react-native-keyboard-controller';
import { onKeyboardEvent } from './simulatedPhone';

export { KeyboardAvoidingView } from './simulatedKeyboardAvoidingView';

// Browsers make room for their keyboard themselves and don't report it. Only the phone that `simulatedPhone.ts`
// simulates has a keyboard that covers the app.

type AddListener = (
  name: Parameters<typeof DeviceEvents.addListener>[0],
  listener: (event: KeyboardEventData) => void,
) => { remove: () => void };

export const KeyboardEvents: { addListener: AddListener } = {
  addListener: (wantedName, listener) =>
    onKeyboardEvent((name, event) => {
      if (name === wantedName) listener(event);
    }),
};

type KeyboardProviderProps = { statusBarTranslucent?: boolean; children?: ReactNode };

export const KeyboardProvider = ({ children }: KeyboardProviderProps) => children;

export function focusField(field: TextInput | null) {
  // Simulate a tap, which reopens the keyboard. The event doesn't bubble, so it doesn't reach the buttons around the
  // field.
  if (field?.isFocused()) (field as unknown as HTMLElement).dispatchEvent(new Event('click'));
  else field?.focus();
}
