/** Keeps the text field focused when the user presses a button that edits its text. Only browsers need this. */
export const keepFocusProps = {};
