// The button beside a tablet's board that searches its posts grows into the field of the search, which takes its
// place: both go by these. In points.

export const SEARCH_POST_BUTTON_MIN_WIDTH = 72;
export const SEARCH_POST_BUTTON_WITH_TEXT_MIN_WIDTH = 112;
export const SEARCH_POST_BUTTON_MAX_WIDTH = 256;
export const SEARCH_POST_BUTTON_MIN_HEIGHT = 32;
export const SEARCH_POST_BUTTON_MAX_HEIGHT = 40;
/** From the far edge of the side bar to the end of the button. */
export const SEARCH_POST_BUTTON_END_POSITION = 88;
export const SEARCH_POST_TABLET_ICON_SIZE = 20;
