import type { View } from 'react-native';

/** The height of a view that has just been laid out, for a layout effect: nobody sees the screen without it. */
export function heightOf(view: View): number {
  let result = 0;
  // In a layout effect it answers at once.
  view.measure((_x, _y, _width, height) => (result = height));
  return result;
}
