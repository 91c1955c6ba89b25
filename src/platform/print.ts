import { printAsync } from 'expo-print';

/**
 * Prints the local copy of a file. If the print dialog received the URL, it would download the file itself, and a
 * failed download would crash the app.
 */
export const printFile = (_address: string, copy: string): Promise<void> =>
  printAsync({ uri: copy });
