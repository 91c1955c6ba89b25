/** In points. */
export const MAX_WISH_WIDTH = 254;
/** Every card is as low as this while one of them is being moved. */
export const COLLAPSED_WISH_HEIGHT = 84;
/** Before each card, and after the last. */
export const WISH_GAP = 16;
/** Across the direction of a list. */
export const LIST_PADDING = 12;
