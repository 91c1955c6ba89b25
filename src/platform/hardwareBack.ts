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
 * Call this when a modal window receives a back press. Calls the newest listener, because another window may have
 * opened since.
 */
export const pressBack = () => void DeviceEventEmitter.emit('hardwareBackPress');
