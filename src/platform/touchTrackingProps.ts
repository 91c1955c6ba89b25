import type { GestureResponderEvent } from 'react-native';
import { setLastTouch } from './lastTouch';

/** Props for the view around the whole app. That view receives every touch, including those in modal windows. */
export const touchTrackingProps = {
  onTouchStart: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
    setLastTouch({ x: pageX, y: pageY }),
};
