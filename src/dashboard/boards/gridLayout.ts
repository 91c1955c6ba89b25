import { StyleSheet, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';

/** Between cards and between their rows, in points. */
export const gridGap = 16;

/** How many cards stand side by side, and how wide each is. */
export function gridColumns(width: number, itemMinWidth: number) {
  const columnCount = Math.max(1, Math.floor((width + gridGap) / (itemMinWidth + gridGap)));
  return { columnCount, itemWidth: (width - (columnCount - 1) * gridGap) / columnCount };
}

/** The room that a style takes from the width. A side's own padding wins over the general ones. */
export function horizontalPadding(style: StyleProp<ViewStyle>): number {
  const { padding, paddingHorizontal = padding, ...sides } = StyleSheet.flatten(style) ?? {};
  const sum = (first?: DimensionValue, second?: DimensionValue) =>
    points(first ?? paddingHorizontal) + points(second ?? paddingHorizontal);
  return sum(sides.paddingLeft, sides.paddingRight) || sum(sides.paddingStart, sides.paddingEnd);
}

const points = (length: unknown) => (typeof length === 'number' ? length : 0);
