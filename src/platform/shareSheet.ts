import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';

/** Hands a text or an address to another app. */
export const shareText = async (text: string, title?: string): Promise<void> =>
  void (await Share.share({ message: text, title }, { dialogTitle: title }));

/** Hands a file of the device to another app. */
export const shareFile = (location: string, title?: string): Promise<void> =>
  shareAsync(location.startsWith('/') ? `file://${encodeURI(location)}` : location, {
    dialogTitle: title,
  });
