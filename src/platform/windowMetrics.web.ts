import type { Metrics } from 'react-native-safe-area-context';
import { getSystemBarInsets } from './simulatedPhone';

/**
 * The size of the system bars for the first render. In browsers, react-native-safe-area-context reports it only after
 * that.
 */
export const initialWindowMetrics: Metrics | null = {
  insets: getSystemBarInsets(),
  frame: { x: 0, y: 0, width: window.innerWidth, height: window.innerHeight },
};
