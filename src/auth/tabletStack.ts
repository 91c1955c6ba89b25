/** The column that holds a sign-in step on a tablet, in points. */
export const TABLET_STACK_SIZE = 375;
export const TABLET_TOP_MARGIN = 72;
