type TabRow = {
  /** Between two tabs. */
  spacing: number;
  /** At either side of each label. */
  horizontalPadding: number;
  /** Of the icon that takes a label's place. */
  shrunkenLabelWidth: number;
};

/** The tabs that show their icon so that all fit into the row: the widest labels first, and no more than needed. */
export function getTabIdsToString<Id extends string>(
  labelWidths: Map<Id, number>,
  availableWidth: number,
  { spacing, horizontalPadding, shrunkenLabelWidth }: TabRow,
): Id[] {
  const count = labelWidths.size;
  const room = availableWidth - (spacing * (count - 1) + horizontalPadding * 2 * count);
  const widestFirst = [...labelWidths].sort(([, a], [, b]) => b - a);
  let total = widestFirst.reduce((sum, [, width]) => sum + width, 0);

  const shrunken: Id[] = [];
  for (const [id, width] of widestFirst) {
    if (total <= room || width <= shrunkenLabelWidth) break;
    shrunken.push(id);
    total += shrunkenLabelWidth - width;
  }
  return shrunken;
}

const comfortableGap = 64;

/** Whether every tab may take the same share of the row: few short ones would else stand at its two ends. */
export const isSharedEqually = (labelWidths: Map<string, number>, availableWidth: number) =>
  labelWidths.size * Math.max(...labelWidths.values()) + (labelWidths.size - 1) * comfortableGap <=
  availableWidth;

export type TabFrame = { start: number; width: number };

/**
 * Where each tab begins, counted from the start of the row, and how wide it is. The row is laid out by the same rules,
 * but a browser does not tell of a tab that has moved without changing its size.
 */
export function tabFrames<Id extends string>(
  labelWidths: Map<Id, number>,
  availableWidth: number,
  row: TabRow,
): Map<Id, TabFrame> {
  const shrunken = getTabIdsToString(labelWidths, availableWidth, row);
  const lastIndex = labelWidths.size - 1;
  const share = (availableWidth - row.spacing * lastIndex) / labelWidths.size;
  const isEqual = isSharedEqually(labelWidths, availableWidth);
  const widths = [...labelWidths].map(([id, label]): [Id, number] => {
    const content = shrunken.includes(id) ? row.shrunkenLabelWidth : label;
    return [id, isEqual ? share : content + row.horizontalPadding * 2];
  });
  const taken = widths.reduce((sum, [, width]) => sum + width, 0);
  const gap = Math.max(row.spacing, (availableWidth - taken) / lastIndex);

  let start = 0;
  return new Map(
    widths.map(([id, width]) => {
      const frame = { start, width };
      start += width + gap;
      return [id, frame];
    }),
  );
}
