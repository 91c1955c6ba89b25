import { getTabIdsToString, shouldUseEqualTabWidths, tabFrames } from './tabWidths';

const row = { spacing: 4, horizontalPadding: 8, shrunkenLabelWidth: 24 };
const widthsOf = (...widths: number[]) =>
  new Map(widths.map((width, index) => [String(index), width]));

it.each([
  ['only the widest label if the others then fit', [40, 25, 60, 55, 30], 300, ['2']],
  ['no label if all of them fit', [50, 40], 600, []],
  ['the first of two equally wide labels', [60, 60, 30], 190, ['0']],
  [
    'every label that is wider than an icon if the row is still too narrow',
    [70, 20, 90],
    60,
    ['2', '0'],
  ],
])('shrinks %s', (_, widths, available, shrunken) => {
  expect(getTabIdsToString(widthsOf(...widths), available, row)).toEqual(shrunken);
});

it('gives a few tabs equal widths in a wide row, but not in a nearly full one', () => {
  expect(shouldUseEqualTabWidths(widthsOf(50, 40), 600)).toBe(true);
  expect(shouldUseEqualTabWidths(widthsOf(40, 25, 60, 55, 30), 500)).toBe(false);
});

it.each([
  [
    'spread across the row',
    [40, 30, 20],
    200,
    [
      [0, 56],
      [87, 46],
      [164, 36],
    ],
  ],
  [
    'next to an icon',
    [80, 30],
    90,
    [
      [0, 40],
      [44, 46],
    ],
  ],
  [
    'of equal width',
    [50, 40],
    304,
    [
      [0, 150],
      [154, 150],
    ],
  ],
])('calculates the frames of tabs %s', (_, widths, available, frames) => {
  const found = [...tabFrames(widthsOf(...widths), available, row).values()];
  expect(found.map(({ start, width }) => [start, width])).toEqual(frames);
});
