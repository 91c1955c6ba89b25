import type { GestureResponderEvent } from 'react-native';
import { rememberTouch } from './lastTouch';

/** For the view around the whole app: every touch comes by there, from its windows too. */
export const touchWatch = {
  onTouchStart: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
    rememberTouch({ x: pageX, y: pageY }),
};
