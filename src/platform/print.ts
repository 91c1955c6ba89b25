import { printAsync } from 'expo-print';

/**
 * Prints the local copy of a web file. From a URL, the system would download the file only later, and a failed download
 * would crash the app.
 */
export const printFile = (_address: string, copy: string): Promise<void> =>
  printAsync({ uri: copy });
