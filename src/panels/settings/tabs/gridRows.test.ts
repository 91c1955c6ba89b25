import { toGridRows } from './gridRows';

it('puts items into rows below the title of their section, and keeps the titles of empty sections', () => {
  const rows = toGridRows([
    { title: 'Colors', items: [1, 2, 3, 4, 5, 6, 7], numColumns: 3 },
    { title: 'Pictures', items: [], numColumns: 2 },
  ]);
  expect(rows.map((row) => [row.section, 'items' in row ? row.items : row.type])).toEqual([
    [0, 'title'],
    [0, [1, 2, 3]],
    [0, [4, 5, 6]],
    [0, [7]],
    [1, 'title'],
  ]);
});
