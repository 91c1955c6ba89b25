import type { GestureResponderEvent } from 'react-native';
import { setLastTouch } from './lastTouch';

/** Props for the view around the whole app, which receives every touch, even in modal windows. */
export const touchTrackingProps = {
  onTouchStart: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
    setLastTouch({ x: pageX, y: pageY }),
};
