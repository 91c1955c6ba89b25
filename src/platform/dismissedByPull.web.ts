import { Keyboard } from 'react-native';

/** react-native-web takes all scrolling for the work of a finger, also what a list does by itself. */
export const dismissedByPull: object = { onTouchMove: Keyboard.dismiss, onWheel: Keyboard.dismiss };
