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
/** Use this when the user has asked to paste. In browsers, it may show a permission prompt, unlike `readClipboard`. */
export const getTextToPaste = readClipboard;
export const writeClipboard = async (text: string): Promise<void> =>
  void (await setStringAsync(text));

export const hasClipboardText = (): Promise<boolean> => hasStringAsync();
export const hasClipboardImage = (): Promise<boolean> => hasImageAsync();

/** Returns the clipboard's image as a data URL. */
export const readClipboardImage = async (): Promise<string | undefined> =>
  (await getImageAsync({ format: 'png' }))?.data;

/**
 * Returns the URL on the clipboard. On iOS, this doesn't read other text, because reading it could show a permission
 * prompt. Other systems can't check for a URL first, so there this returns any text.
 */
export async function readClipboardUrl(): Promise<string> {
  if (!isIOS) return (await hasStringAsync()) ? getStringAsync() : '';
  return (await hasUrlAsync()) ? ((await getUrlAsync()) ?? '') : '';
}

/**
 * Calls the listener when the clipboard changes. Android doesn't report changes while the app has no focus, so this
 * also calls the listener when the app regains it.
 */
export function onClipboardChange(listener: () => void): () => void {
  const subscriptions = [
    addClipboardListener(listener),
    AppState.addEventListener('focus', listener),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}
