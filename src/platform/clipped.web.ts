import type { ViewStyle } from 'react-native';

// A browser scrolls a view with a hidden overflow to whatever takes the focus in it, and never back: a sheet
// that is still on its way in would stay where it does not belong.
export const clipped = { overflowX: 'clip', overflowY: 'clip' } as ViewStyle;
