import type { TextStyle } from 'react-native';

/** Removes the browser's outline from a text input whose frame shows the focus. Makes text areas grow with the text. */
export const inputResetStyle = {
  // React Native doesn't support "none", and browsers ignore the width of their default outline.
  outlineStyle: 'solid',
  outlineWidth: 0,
  fieldSizing: 'content',
} as object as TextStyle;
