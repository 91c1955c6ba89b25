import { getTabIdsToString, isSharedEqually, tabFrames } from './tabWidths';

const row = { spacing: 4, horizontalPadding: 8, shrunkenLabelWidth: 24 };
const widthsOf = (...widths: number[]) =>
  new Map(widths.map((width, index) => [String(index), width]));

it.each([
  ['the widest label alone, when the rest then fits', [40, 25, 60, 55, 30], 300, ['2']],
  ['nothing when all labels fit', [50, 40], 600, []],
  ['of two equal labels the first', [60, 60, 30], 190, ['0']],
  ['every label wider than an icon when even that is too little', [70, 20, 90], 60, ['2', '0']],
])('shrinks %s', (_, widths, available, shrunken) => {
  expect(getTabIdsToString(widthsOf(...widths), available, row)).toEqual(shrunken);
});

it('shares a wide row among a few tabs, but no row that is nearly full', () => {
  expect(isSharedEqually(widthsOf(50, 40), 600)).toBe(true);
  expect(isSharedEqually(widthsOf(40, 25, 60, 55, 30), 500)).toBe(false);
});

it.each([
  [
    'pushed to both ends',
    [40, 30, 20],
    200,
    [
      [0, 56],
      [87, 46],
      [164, 36],
    ],
  ],
  [
    'beside an icon',
    [80, 30],
    90,
    [
      [0, 40],
      [44, 46],
    ],
  ],
  [
    'in equal shares',
    [50, 40],
    304,
    [
      [0, 150],
      [154, 150],
    ],
  ],
])('knows where tabs stand %s', (_, widths, available, frames) => {
  const found = [...tabFrames(widthsOf(...widths), available, row).values()];
  expect(found.map(({ start, width }) => [start, width])).toEqual(frames);
});
