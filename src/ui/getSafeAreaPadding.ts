import type { ViewStyle } from 'react-native';
import type { Edge, EdgeInsets } from 'react-native-safe-area-context';

const paddings = {
  top: 'paddingTop',
  right: 'paddingRight',
  bottom: 'paddingBottom',
  left: 'paddingLeft',
} as const;

const allEdges: readonly Edge[] = ['top', 'right', 'bottom', 'left'];

export const getSafeAreaPadding = (insets: EdgeInsets, edges = allEdges): ViewStyle =>
  Object.fromEntries(edges.map((edge) => [paddings[edge], insets[edge]]));
