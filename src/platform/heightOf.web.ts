import type { View } from 'react-native';

export const heightOf = (view: View): number =>
  (view as unknown as HTMLElement).getBoundingClientRect().height;
