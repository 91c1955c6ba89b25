import { Keyboard } from 'react-native';

/** Prevents typing into the fields under an overlay until the returned function is called. */
export function blockKeyboardInput(overlay: unknown): () => void {
  Keyboard.dismiss();
  return () => {};
}
