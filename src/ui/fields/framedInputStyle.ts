import type { TextStyle } from 'react-native';

/** For an input whose frame shows the focus. A browser's text area grows with its text only when told to. */
export const framedInputStyle = {
  outlineStyle: 'none',
  fieldSizing: 'content',
} as object as TextStyle;
