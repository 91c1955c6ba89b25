import { Keyboard } from 'react-native';

/** Not `keyboardDismissMode`: react-native-web would also hide the keyboard when the app scrolls the list. */
export const keyboardDismissProps: object = {
  onTouchMove: Keyboard.dismiss,
  onWheel: Keyboard.dismiss,
};
