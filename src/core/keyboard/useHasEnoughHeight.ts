import { useWindowDimensions } from 'react-native';
import { useTextScale } from '@/platform/device';
import { useKeyboard } from './KeyboardStateProvider';

const minFreeHeight = 320;

/**
 * Returns false while the open keyboard leaves little more room than the focused field needs, for example on small phones
 * or in landscape.
 */
export function useHasEnoughHeight(): boolean {
  const { height } = useWindowDimensions();
  const keyboard = useKeyboard();
  const freeHeight = height - (keyboard.visible ? keyboard.height : 0);
  return freeHeight >= minFreeHeight * useTextScale();
}
