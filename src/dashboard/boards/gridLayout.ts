import { StyleSheet, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';

export const gridGap = 16;

/** Fits as many cards into a row as their minimum width allows, and widens them to fill the row. */
export function getGridColumns(width: number, itemMinWidth: number) {
  const columnCount = Math.max(1, Math.floor((width + gridGap) / (itemMinWidth + gridGap)));
  return { columnCount, itemWidth: (width - (columnCount - 1) * gridGap) / columnCount };
}

/** Returns the sum of a style's left and right padding. Padding set for one side overrides the general values. */
export function horizontalPadding(style: StyleProp<ViewStyle>): number {
  const { padding, paddingHorizontal = padding, ...sides } = StyleSheet.flatten(style) ?? {};
  const sum = (first?: DimensionValue, second?: DimensionValue) =>
    points(first ?? paddingHorizontal) + points(second ?? paddingHorizontal);
  return sum(sides.paddingLeft, sides.paddingRight) || sum(sides.paddingStart, sides.paddingEnd);
}

const points = (length: unknown) => (typeof length === 'number' ? length : 0);
