/** Computes the layout of two interlocking rows of hexagons that fill `renderWidth`. */
export function getHexagonMeasurement(hexagonWidth: number, renderWidth: number, spacing: number) {
  const hexagonHeight = (hexagonWidth * 37) / 32;
  const getRowWidth = (count: number) => count * hexagonWidth + Math.max(0, count - 1) * spacing;

  const neededCount = Math.ceil((renderWidth - spacing) / (hexagonWidth + spacing));
  const primaryRowCount = neededCount % 2 === 1 ? neededCount : neededCount + 1; // odd so that one is in the middle
  const innerCount = primaryRowCount - 1;
  const secondaryRowCount = getRowWidth(innerCount) < renderWidth ? innerCount + 2 : innerCount;
  const slope = Math.tan((27.5 * Math.PI) / 180);

  return {
    hexagonHeight,
    primaryRowCount,
    secondaryRowCount,
    /** The first column that is completely visible: 0, or 1 if the hexagons at both ends are cut off. */
    firstColumnIndex: getRowWidth(primaryRowCount) > renderWidth ? 1 : 0,
    centerColumnIndex: Math.floor(primaryRowCount / 2),
    verticalOffset: Math.floor((0.5 * (hexagonWidth + spacing)) / slope - hexagonHeight),
    totalHexagonCount: primaryRowCount + secondaryRowCount,
    longerRow: primaryRowCount >= secondaryRowCount ? 'primary' : 'secondary',
  } as const;
}

export type HexagonMeasurement = ReturnType<typeof getHexagonMeasurement>;
export type HexagonRow = HexagonMeasurement['longerRow'];

/**
 * Returns a hexagon's index in the order in which progress fills the honeycomb: from start to end, alternating between
 * the two rows.
 */
export const getFillIndex = ({ longerRow }: HexagonMeasurement, row: HexagonRow, column: number) =>
  row === longerRow ? 2 * column : 2 * column + 1;

type Anchor = 'start' | 'center' | 'end';

/** A position in the primary row, counted from its start, centre or end. */
export class HoneycombSlotPosition {
  readonly offset: number;

  constructor(
    readonly anchor: Anchor,
    offset = 0,
  ) {
    this.offset = Math.round(offset);
  }

  getColumn({ firstColumnIndex, centerColumnIndex, primaryRowCount }: HexagonMeasurement): number {
    return {
      start: firstColumnIndex + this.offset,
      center: centerColumnIndex + this.offset,
      end: primaryRowCount - firstColumnIndex - 1 - this.offset,
    }[this.anchor];
  }

  toString() {
    return `${this.anchor}${this.offset >= 0 ? '+' : ''}${this.offset}`;
  }
}
