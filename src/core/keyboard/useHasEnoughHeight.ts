import { useWindowDimensions } from 'react-native';
import { useTextScale } from '@/platform/device';
import { useKeyboard } from './KeyboardStateProvider';

const minFreeHeight = 320;

/**
 * Returns false while the open keyboard leaves room for little more than the focused field, as on small phones or in
 * landscape.
 */
export function useHasEnoughHeight(): boolean {
  const { height } = useWindowDimensions();
  const keyboard = useKeyboard();
  const freeHeight = height - (keyboard.visible ? keyboard.height : 0);
  return freeHeight >= minFreeHeight * useTextScale();
}
