import type { TextStyle } from 'react-native';

/**
 * Removes the browser's outline from a text input whose frame already shows the focus, and makes text areas grow with
 * their text.
 */
export const inputResetStyle = {
  // React Native doesn't support the outline style "none", so set the width to 0 instead. Also set a solid style,
  // because browsers ignore the width of their default outline.
  outlineStyle: 'solid',
  outlineWidth: 0,
  fieldSizing: 'content',
} as object as TextStyle;
