// All sizes are in points.

/** The width of all cards. */
export const MAX_WISH_WIDTH = 254;
/** The height of all cards while one of them is being dragged. */
export const COLLAPSED_WISH_HEIGHT = 84;
/** The gap before each card, and after the last one. */
export const WISH_GAP = 16;
/** The space above and below the cards of a row, or beside the cards of a column. */
export const LIST_PADDING = 12;
