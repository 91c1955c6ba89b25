/** In browsers, the row's accessible name is its title, not all of its text. */
export const getRowLabel = (title?: string) => title;

/** In browsers, a row also receives the key presses on the buttons inside it, so it can't be a button itself. */
export const canNestButtons = false;
