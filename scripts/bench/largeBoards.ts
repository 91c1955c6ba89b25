import { createBoardSeed } from '../../service/data/board_seed';
import { slugOf } from '../../service/data/wallpapers';

export const sizes = [10_000, 100] as const;
export type Size = (typeof sizes)[number];

export const timesBySize = (): Record<Size, number[]> => ({ 10_000: [], 100: [] });

const titleOf = (size: Size) => `Board of ${size}`;

/** Returns the last part of a board's URL. */
export const getBoardName = (size: Size) => slugOf(titleOf(size));

/** Each board has a single column of text cards. */
export const largeBoards = sizes.map((size) =>
  createBoardSeed(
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
