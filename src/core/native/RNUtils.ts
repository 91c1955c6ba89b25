import { requireOptionalNativeModule } from 'expo-modules-core';
import { Keyboard } from 'react-native';

type UtilsAndroid = {
  dismissKeyboard: () => void;
  openKeyboard: () => void;
  enableKeyboardHeightTracking: () => void;
  getKeyboardHeight: () => Promise<number>;
};

/** The keyboard over a web page, which the toolkit's own text fields know nothing of. */
export const RNUtils: UtilsAndroid = requireOptionalNativeModule<UtilsAndroid>('UtilsAndroid') ?? {
  dismissKeyboard: () => Keyboard.dismiss(),
  openKeyboard() {},
  enableKeyboardHeightTracking() {},
  getKeyboardHeight: async () => Keyboard.metrics()?.height ?? 0,
};
