import { useWindowDimensions } from 'react-native';
import { useTextScale } from '@/platform/device';
import { useKeyboard } from './KeyboardStateProvider';

const minFreeHeight = 320;

/**
 * Returns false if the window has room for little more than a text field, for example while the keyboard is open on a
 * small phone or in landscape.
 */
export function useHasEnoughHeight(): boolean {
  const { height } = useWindowDimensions();
  const keyboard = useKeyboard();
  const freeHeight = height - (keyboard.visible ? keyboard.height : 0);
  return freeHeight >= minFreeHeight * useTextScale();
}
