import { BackHandler } from 'react-native';

/** The listener answers true when it handled the press; else the one added before it is asked. */
export function addBackListener(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
