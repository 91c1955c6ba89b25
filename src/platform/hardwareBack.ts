import { BackHandler, DeviceEventEmitter } from 'react-native';

/** The listener answers true when it handled the press; else the one added before it is asked. */
export function addBackListener(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

/** Hands on a press that reached a window which no longer wants it. */
export const pressBack = () => void DeviceEventEmitter.emit('hardwareBackPress');
