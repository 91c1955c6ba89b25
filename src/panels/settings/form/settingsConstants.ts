/** The best grade that a board may name. */
export const VALID_MIN_GRADE = 1;
export const VALID_MAX_GRADE = 100;

// The picture of a choice above its list: on a screen of the standard width as wide as here, and never larger.
export const STANDARD_SCREEN_WIDTH = 360;
export const PREVIEW_IMAGE_MAX_WIDTH = 160;
export const PREVIEW_IMAGE_MAX_HEIGHT = 80;
