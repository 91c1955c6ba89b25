import { Keyboard } from 'react-native';

/**
 * Closes the keyboard so that the user can't keep typing into a field under the overlay. There is nothing to undo
 * later, so the returned function does nothing.
 */
export function blockKeyboardInput(_overlay: unknown): () => void {
  Keyboard.dismiss();
  return () => {};
}
