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
 * Calls the newest listener. Modal windows use this when they receive a back press, because Android may send it to the
 * wrong window if another one has just opened.
 */
export const pressBack = () => void DeviceEventEmitter.emit('hardwareBackPress');
