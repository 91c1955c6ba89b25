// Sizes of the search button beside a board on tablets, in points. The search field also uses them, because the button
// grows into it.

export const SEARCH_POST_BUTTON_MIN_WIDTH = 72;
export const SEARCH_POST_BUTTON_WITH_TEXT_MIN_WIDTH = 112;
export const SEARCH_POST_BUTTON_MAX_WIDTH = 256;
export const SEARCH_POST_BUTTON_MIN_HEIGHT = 32;
export const SEARCH_POST_BUTTON_MAX_HEIGHT = 40;
/** The distance between the outer edge of the side bar and the end of the button. */
export const SEARCH_POST_BUTTON_END_POSITION = 88;
export const SEARCH_POST_TABLET_ICON_SIZE = 20;
