import { getHexagonMeasurement, HoneycombSlotPosition } from './hexagonMeasurement';

it.each([
  [32, 2, 375, [37, 11, 12, 0, 5, -5, 23, 'secondary']],
  [32, 2, 390, [37, 13, 12, 1, 6, -5, 25, 'primary']],
  [32, 2, 540, [37, 17, 16, 1, 8, -5, 33, 'primary']],
  [48, 4, 375, [55.5, 9, 8, 1, 4, -6, 17, 'primary']],
])(
  'lays out hexagons of width %d with a spacing of %d in a total width of %d',
  (width, spacing, renderWidth, expected) => {
    const measurement = getHexagonMeasurement(width, renderWidth, spacing);
    expect([
      measurement.hexagonHeight,
      measurement.primaryRowCount,
      measurement.secondaryRowCount,
      measurement.firstColumnIndex,
      measurement.centerColumnIndex,
      measurement.verticalOffset,
      measurement.totalHexagonCount,
      measurement.longerRow,
    ]).toEqual(expected);
  },
);

it.each([
  ['end', 2, 13, 'end+2'],
  ['center', -4, 4, 'center-4'],
  ['center', -2.6, 5, 'center-3'],
  ['start', 0, 1, 'start+0'],
] as const)(
  'finds the column of the slot with the anchor "%s" and the offset %d',
  (anchor, offset, column, text) => {
    const position = new HoneycombSlotPosition(anchor, offset);
    expect(position.getColumn(getHexagonMeasurement(32, 540, 2))).toBe(column);
    expect(String(position)).toBe(text);
  },
);
