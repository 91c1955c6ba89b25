import type { TextStyle } from 'react-native';

/**
 * Removes the browser's outline from a text input whose frame already shows the focus, and makes text areas grow with
 * their text.
 */
export const inputResetStyle = {
  // Hide the outline by setting its width to 0. Browsers ignore the width of their default outline style, so also set a
  // solid one. React Native doesn't support "none".
  outlineStyle: 'solid',
  outlineWidth: 0,
  fieldSizing: 'content',
} as object as TextStyle;
