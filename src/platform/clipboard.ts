import { getStringAsync, setStringAsync } from 'expo-clipboard';

export const readClipboard = (): Promise<string> => getStringAsync();
export const writeClipboard = async (text: string): Promise<void> =>
  void (await setStringAsync(text));
