/** The shape of a board's picture on its tile. */
export const pictureCornersClass = 'rounded-lg rounded-be-[48px]';
