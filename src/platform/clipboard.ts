import {
  addClipboardListener,
  getImageAsync,
  getStringAsync,
  getUrlAsync,
  hasImageAsync,
  hasStringAsync,
  hasUrlAsync,
  setStringAsync,
} from 'expo-clipboard';
import { AppState } from 'react-native';
import { isIOS } from './device';

export const readClipboard = (): Promise<string> => getStringAsync();
/** The same for somebody who has just asked for it. */
export const pasteText = readClipboard;
export const writeClipboard = async (text: string): Promise<void> =>
  void (await setStringAsync(text));

export const hasClipboardText = (): Promise<boolean> => hasStringAsync();
export const hasClipboardImage = (): Promise<boolean> => hasImageAsync();

/** As a PNG in a data address. */
export const readClipboardImage = async (): Promise<string | undefined> =>
  (await getImageAsync({ format: 'png' }))?.data;

/**
 * What may be an address. iOS keeps those apart and asks its owner before it hands over any other text; elsewhere it
 * can be any text.
 */
export async function readClipboardAddress(): Promise<string> {
  if (!isIOS) return (await hasStringAsync()) ? getStringAsync() : '';
  return (await hasUrlAsync()) ? ((await getUrlAsync()) ?? '') : '';
}

/** Also tells when somebody comes back: from an app without the focus Android hides what others copy. */
export function onClipboardChange(listener: () => void): () => void {
  const subscriptions = [
    addClipboardListener(listener),
    AppState.addEventListener('focus', listener),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}
