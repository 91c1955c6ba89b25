import { gridColumns, horizontalPadding } from './gridLayout';

it.each([
  [1000, 190, 4, 238],
  [1002, 190, 4, 238.5],
  [396, 190, 2, 190],
  [395, 190, 1, 395],
  [150, 190, 1, 150],
])('in %d points, cards of at least %d: %d of %d', (width, minimum, columnCount, itemWidth) => {
  expect(gridColumns(width, minimum)).toEqual({ columnCount, itemWidth });
});

it.each([
  [{ paddingHorizontal: 24 }, 48],
  [{ padding: 8, paddingLeft: 2 }, 10],
  [{ paddingStart: 10, paddingEnd: 6 }, 16],
  [[{ padding: 8 }, { paddingHorizontal: 0 }], 0],
  [undefined, 0],
])('the style %j takes %d points off the width', (style, expected) => {
  expect(horizontalPadding(style)).toBe(expected);
});
