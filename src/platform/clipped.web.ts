import type { ViewStyle } from 'react-native';

// Not `overflow: hidden`: browsers scroll such a view to show a newly focused element, and never scroll it back. If an
// element in a sheet gets the focus while the sheet slides in, the sheet would stay out of place.
export const clipped = { overflowX: 'clip', overflowY: 'clip' } as ViewStyle;
