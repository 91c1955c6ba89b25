/** How the hexagons of a honeycomb fill a width: a primary row, and a secondary one in its notches. */
export function getHexagonMeasurement(hexagonWidth: number, renderWidth: number, spacing: number) {
  const hexagonHeight = (hexagonWidth * 37) / 32;
  const rowWidth = (count: number) => count * hexagonWidth + Math.max(0, count - 1) * spacing;

  const needed = Math.ceil((renderWidth - spacing) / (hexagonWidth + spacing));
  const primaryRowCount = needed % 2 === 1 ? needed : needed + 1; // odd, so that one is in the middle
  const inner = primaryRowCount - 1;
  const secondaryRowCount = rowWidth(inner) < renderWidth ? inner + 2 : inner;
  const slope = Math.tan((27.5 * Math.PI) / 180);

  return {
    hexagonHeight,
    primaryRowCount,
    secondaryRowCount,
    /** 1 when the hexagons at both ends are cut off. */
    firstColumnIndex: rowWidth(primaryRowCount) > renderWidth ? 1 : 0,
    centerColumnIndex: Math.floor(primaryRowCount / 2),
    verticalOffset: Math.floor((0.5 * (hexagonWidth + spacing)) / slope - hexagonHeight),
    totalHexagonCount: primaryRowCount + secondaryRowCount,
    longerRow: primaryRowCount >= secondaryRowCount ? 'primary' : 'secondary',
  } as const;
}

export type HexagonMeasurement = ReturnType<typeof getHexagonMeasurement>;
export type HexagonRow = HexagonMeasurement['longerRow'];

/** The place in the order in which a growing progress fills the hexagons: from start to end, row by row. */
export const fillIndex = ({ longerRow }: HexagonMeasurement, row: HexagonRow, column: number) =>
  row === longerRow ? 2 * column : 2 * column + 1;

type Anchor = 'start' | 'center' | 'end';

/** A place in the primary row, counted from its start, its middle or its end. */
export class HoneycombSlotPosition {
  readonly offset: number;

  constructor(
    readonly anchor: Anchor,
    offset = 0,
  ) {
    this.offset = Math.round(offset);
  }

  columnIn({ firstColumnIndex, centerColumnIndex, primaryRowCount }: HexagonMeasurement): number {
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
