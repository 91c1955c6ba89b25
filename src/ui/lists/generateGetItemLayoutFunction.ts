/** For a list whose items all have one length: it then knows where each lies without drawing the others. */
export const generateGetItemLayoutFunction =
  (length: number) => (_data: unknown, index: number) => ({
    length,
    offset: length * index,
    index,
  });
