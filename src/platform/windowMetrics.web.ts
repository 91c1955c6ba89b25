import type { Metrics } from 'react-native-safe-area-context';
import { barSizes } from './playedPhone';

/** A browser would tell of the bars only after the first drawing. */
export const initialWindowMetrics: Metrics | null = {
  insets: barSizes(),
  frame: { x: 0, y: 0, width: window.innerWidth, height: window.innerHeight },
};
