import type { Metrics } from 'react-native-safe-area-context';
import { getSystemBarInsets } from './simulatedPhone';

/**
 * Provides the size of the system bars for the first render, because in browsers react-native-safe-area-context
 * measures them only afterwards.
 */
export const initialWindowMetrics: Metrics | null = {
  insets: getSystemBarInsets(),
  frame: { x: 0, y: 0, width: window.innerWidth, height: window.innerHeight },
};
