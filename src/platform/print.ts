import { printAsync } from 'expo-print';

/**
 * Hands a file of the web to the system's printers, from its copy on the device. They ask for it late, and if it could
 * not be fetched then, that would end the app.
 */
export const printFile = (_address: string, copy: string): Promise<void> =>
  printAsync({ uri: copy });
