/** Creates a `getItemLayout` for items of equal length so that the list doesn't have to measure them. */
export const generateGetItemLayoutFunction =
  (length: number) => (_data: unknown, index: number) => ({
    length,
    offset: length * index,
    index,
  });
