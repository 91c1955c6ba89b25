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
 * Handles a back press that a modal window has received. Calls the newest listener, because the window may no longer be
 * on top.
 */
export const pressBack = () => void DeviceEventEmitter.emit('hardwareBackPress');
