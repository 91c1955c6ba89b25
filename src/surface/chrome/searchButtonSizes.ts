// Sizes of the search button beside a board on tablets, in points. When the user presses the button, it grows to the
// size of the search field, so the field uses the same constants.

export const SEARCH_POST_BUTTON_MIN_WIDTH = 72;
export const SEARCH_POST_BUTTON_WITH_TEXT_MIN_WIDTH = 112;
export const SEARCH_POST_BUTTON_MAX_WIDTH = 256;
export const SEARCH_POST_BUTTON_MIN_HEIGHT = 32;
export const SEARCH_POST_BUTTON_MAX_HEIGHT = 40;
/** The button is beside the side bar, at this distance from the bar's outer edge. */
export const SEARCH_POST_BUTTON_END_POSITION = 88;
export const SEARCH_POST_TABLET_ICON_SIZE = 20;
