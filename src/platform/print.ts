import { printAsync } from 'expo-print';
import { reach } from './reach';

/** Hands a file of the web to the system's printers. */
export const printFile = (address: string): Promise<void> => printAsync({ uri: reach(address) });
