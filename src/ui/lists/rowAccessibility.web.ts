/** In browsers, the row's accessible name is its title, not all of its text. */
export const getRowLabel = (title?: string) => title;

/** In browsers, a row also receives the key presses on the buttons inside it. */
export const canNestButtons = false;
