/** The shape of a board's picture on its tile. */
export const pictureCorners = 'rounded-lg rounded-be-[48px]';
