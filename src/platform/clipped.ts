import type { ViewStyle } from 'react-native';

/** Hides what reaches over the edges of a view. */
export const clipped: ViewStyle = { overflow: 'hidden' };
