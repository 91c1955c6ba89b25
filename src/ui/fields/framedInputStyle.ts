import type { TextStyle } from 'react-native';

/** For an input whose frame shows the focus. A browser's text area grows with its text only when told to. */
export const framedInputStyle = {
  // A device knows no outline "none", and a browser draws its own one whatever the width.
  outlineStyle: 'solid',
  outlineWidth: 0,
  fieldSizing: 'content',
} as object as TextStyle;
