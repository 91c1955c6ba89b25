import type { ComponentType, ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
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

type KeyboardAvoidingViewProps = ViewProps & { behavior?: string; automaticOffset?: boolean };

export const KeyboardAvoidingView = View as ComponentType<KeyboardAvoidingViewProps>;
