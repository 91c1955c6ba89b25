/** The corners of a board's picture on a tile. One of them is much rounder than the others. */
export const pictureCornersClass = 'rounded-lg rounded-be-[48px]';
