import { getGridColumns, horizontalPadding } from './gridLayout';

it.each([
  [1000, 190, 4, 238],
  [1002, 190, 4, 238.5],
  [396, 190, 2, 190],
  [395, 190, 1, 395],
  [150, 190, 1, 150],
])(
  'with a width of %d and a minimum card width of %d, shows %d cards of %d points',
  (width, minimum, columnCount, itemWidth) => {
    expect(getGridColumns(width, minimum)).toEqual({ columnCount, itemWidth });
  },
);

it.each([
  [{ paddingHorizontal: 24 }, 48],
  [{ padding: 8, paddingLeft: 2 }, 10],
  [{ paddingStart: 10, paddingEnd: 6 }, 16],
  [[{ padding: 8 }, { paddingHorizontal: 0 }], 0],
  [undefined, 0],
])('the style %j has a horizontal padding of %d points', (style, expected) => {
  expect(horizontalPadding(style)).toBe(expected);
});
