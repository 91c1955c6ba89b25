/**
 * Props for a button that edits the text being typed. They keep the text field focused when the user presses the
 * button, which is only necessary in browsers.
 */
export const keepFocusProps = {};
