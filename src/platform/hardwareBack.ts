import { BackHandler, DeviceEventEmitter } from 'react-native';

/**
 * Calls the listener when the user presses the back button. If the listener returns false, the one added before it is
 * called next.
 */
export function addBackListener(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

/**
 * Passes a modal window's back press to the newest listener. If another window has just opened, Android may have sent
 * the press to the wrong one.
 */
export const pressBack = () => void DeviceEventEmitter.emit('hardwareBackPress');
