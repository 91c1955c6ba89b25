import { breakpoints } from './layout';

/** Windows of at least this width show accounts, folders and boards side by side. */
export const BREAK_POINT_BIG_SCREEN = breakpoints.lg;

export const SEARCH_MODAL_WIDTH = 992;
export const BIG_DASHBOARD_FOLDER_LIST_WIDTH = 239;
/** The width of the menus for a board or a folder. */
export const MORE_MENU_MODAL_WIDTH = 230;
/** The width of the popover for choosing an account. */
export const POPOVER_WIDTH = 256;
export const SMALL_ICON_SIZE = 16;
