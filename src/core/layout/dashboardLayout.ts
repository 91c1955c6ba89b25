import { breakpoints } from './layout';

// All in points.

/** From this window width on, accounts, folders and boards stand side by side. */
export const BREAK_POINT_BIG_SCREEN = breakpoints.lg;

export const SEARCH_MODAL_WIDTH = 992;
export const BIG_DASHBOARD_FOLDER_LIST_WIDTH = 239;
/** The width of the popovers with what can be done to a board or a folder. */
export const MORE_MENU_MODAL_WIDTH = 230;
/** The width of the popover in which an account is chosen. */
export const POPOVER_WIDTH = 256;
/** For icons in the rows of popovers. */
export const SMALL_ICON_SIZE = 16;
