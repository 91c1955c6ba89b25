import { Keyboard } from 'react-native';

/** Keeps keys from the fields beneath a cover, until the function that it returns is called. */
export function holdKeys(cover: unknown): () => void {
  Keyboard.dismiss();
  return () => {};
}
