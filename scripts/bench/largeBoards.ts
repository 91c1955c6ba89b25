import { createBoardSeed } from '../../service/data/boardSeed';
import { slugOf } from '../../service/data/wallpapers';

export const boardSizes = [10_000, 100] as const;
export type BoardSize = (typeof boardSizes)[number];

export const createTimesBySize = (): Record<BoardSize, number[]> => ({ 10_000: [], 100: [] });

const titleOf = (size: BoardSize) => `Board of ${size}`;

/** Returns the last part of a board's URL. */
export const getBoardName = (size: BoardSize) => slugOf(titleOf(size));

/** Each board has a single column of text cards. */
export const largeBoards = boardSizes.map((size) =>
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
