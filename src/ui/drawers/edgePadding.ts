import type { ViewStyle } from 'react-native';
import type { Edge, EdgeInsets } from 'react-native-safe-area-context';

const paddings = {
  top: 'paddingTop',
  right: 'paddingRight',
  bottom: 'paddingBottom',
  left: 'paddingLeft',
} as const;

/** Keeps content clear of the insets at some edges only. */
export const edgePadding = (insets: EdgeInsets, edges: readonly Edge[]): ViewStyle =>
  Object.fromEntries(edges.map((edge) => [paddings[edge], insets[edge]]));
