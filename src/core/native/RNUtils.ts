import { requireOptionalNativeModule } from 'expo-modules-core';
import { Keyboard } from 'react-native';

type UtilsAndroid = {
  dismissKeyboard: () => void;
  openKeyboard: () => void;
  enableKeyboardHeightTracking: () => void;
  getKeyboardHeight: () => Promise<number>;
};

/** Controls the keyboard for text fields in web pages. React Native's `Keyboard` controls only native fields. */
export const RNUtils: UtilsAndroid = requireOptionalNativeModule<UtilsAndroid>('UtilsAndroid') ?? {
  dismissKeyboard: () => Keyboard.dismiss(),
  openKeyboard() {},
  enableKeyboardHeightTracking() {},
  getKeyboardHeight: async () => Keyboard.metrics()?.height ?? 0,
};
