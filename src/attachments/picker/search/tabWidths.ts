type TabRow = {
  spacing: number;
  horizontalPadding: number;
  /** The width of the icon that replaces a label. */
  shrunkenLabelWidth: number;
};

/**
 * Returns the tabs that must show an icon instead of their label to fit into the row. Replaces the widest labels first.
 */
export function getTabIdsToString<Id extends string>(
  labelWidths: Map<Id, number>,
  availableWidth: number,
  { spacing, horizontalPadding, shrunkenLabelWidth }: TabRow,
): Id[] {
  const count = labelWidths.size;
  const labelSpace = availableWidth - (spacing * (count - 1) + horizontalPadding * 2 * count);
  const widestFirst = [...labelWidths].sort(([, a], [, b]) => b - a);
  let total = widestFirst.reduce((sum, [, width]) => sum + width, 0);

  const shrunken: Id[] = [];
  for (const [id, width] of widestFirst) {
    if (total <= labelSpace || width <= shrunkenLabelWidth) break;
    shrunken.push(id);
    total += shrunkenLabelWidth - width;
  }
  return shrunken;
}

const comfortableGap = 64;

/**
 * Returns whether the row is so wide that all tabs should have the same width. If they were only as wide as their
 * labels, they would be too far apart.
 */
export const shouldUseEqualTabWidths = (labelWidths: Map<string, number>, availableWidth: number) =>
  labelWidths.size * Math.max(...labelWidths.values()) + (labelWidths.size - 1) * comfortableGap <=
  availableWidth;

export type TabFrame = { start: number; width: number };

/**
 * Calculates the tabs' positions instead of measuring them, because browsers don't call `onLayout` for a tab that moves
 * without changing its size.
 */
export function tabFrames<Id extends string>(
  labelWidths: Map<Id, number>,
  availableWidth: number,
  row: TabRow,
): Map<Id, TabFrame> {
  const shrunken = getTabIdsToString(labelWidths, availableWidth, row);
  const lastIndex = labelWidths.size - 1;
  const equalWidth = (availableWidth - row.spacing * lastIndex) / labelWidths.size;
  const hasEqualWidths = shouldUseEqualTabWidths(labelWidths, availableWidth);
  const widths = [...labelWidths].map(([id, label]): [Id, number] => {
    const content = shrunken.includes(id) ? row.shrunkenLabelWidth : label;
    return [id, hasEqualWidths ? equalWidth : content + row.horizontalPadding * 2];
  });
  const totalWidth = widths.reduce((sum, [, width]) => sum + width, 0);
  const gap = Math.max(row.spacing, (availableWidth - totalWidth) / lastIndex);

  let start = 0;
  return new Map(
    widths.map(([id, width]) => {
      const frame = { start, width };
      start += width + gap;
      return [id, frame];
    }),
  );
}
