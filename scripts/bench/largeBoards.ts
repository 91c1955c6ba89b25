import { plainBoard } from '../../service/data/board_seed';
import { slugOf } from '../../service/data/wallpapers';

export const sizes = [10_000, 100] as const;
export type Size = (typeof sizes)[number];

export const timesBySize = (): Record<Size, number[]> => ({ 10_000: [], 100: [] });

const titleOf = (size: Size) => `Board of ${size}`;

/** The last piece of a board's address. */
export const nameOf = (size: Size) => slugOf(titleOf(size));

/** One column of text cards each. */
export const largeBoards = sizes.map((size) =>
  plainBoard(
    titleOf(size),
    'grid',
    '📏',
    'Chalk',
    Array.from({ length: size }, (_, index) => [
      'ada',
      `Post ${index}`,
      'One more thing that somebody found out. '.repeat(1 + (index % 3)),
    ]),
  ),
);
