import type { ReactNode } from 'react';
import type {
  KeyboardEventData,
  KeyboardEvents as DeviceEvents,
} from 'react-native-keyboard-controller';

// A browser makes room for its keyboard by itself and tells nobody.

type AddListener = (
  name: Parameters<typeof DeviceEvents.addListener>[0],
  listener: (event: KeyboardEventData) => void,
) => { remove: () => void };

export const KeyboardEvents: { addListener: AddListener } = {
  addListener: () => ({ remove: () => {} }),
};

type KeyboardProviderProps = { statusBarTranslucent?: boolean; children?: ReactNode };

export const KeyboardProvider = ({ children }: KeyboardProviderProps) => children;
