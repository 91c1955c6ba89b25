import { printAsync } from 'expo-print';

/**
 * Prints the local copy of a web file. If it received the URL, the print dialog would download the file itself, and a
 * failed download would crash the app.
 */
export const printFile = (_address: string, copy: string): Promise<void> =>
  printAsync({ uri: copy });
