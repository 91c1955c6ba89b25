import { useWindowDimensions } from 'react-native';
import { useTextScale } from '@/platform/device';
import { useKeyboard } from './KeyboardStateProvider';

const roomyHeight = 320;

/** Not while the keyboard of a small phone, or of one on its side, leaves room for little more than the field in use. */
export function useIsRoomy(): boolean {
  const { height } = useWindowDimensions();
  const keyboard = useKeyboard();
  const freeHeight = height - (keyboard.visible ? keyboard.height : 0);
  return freeHeight >= roomyHeight * useTextScale();
}
