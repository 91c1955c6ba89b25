/** The last row can have fewer items. */
export const splitIntoRows = <Item>(items: readonly Item[], columnCount: number): Item[][] =>
  Array.from({ length: Math.ceil(items.length / columnCount) }, (_, row) =>
    items.slice(row * columnCount, (row + 1) * columnCount),
  );
