import { AccessibilityInfo, type HostInstance } from 'react-native';

/** What has just opened is not drawn yet, and the reader passes over it. A field that is given the focus comes later. */
const delay = 100;

/**
 * A screen reader goes on at this view. For the `ref` of a layer's title: a layer covers what the reader was at, and
 * unlike a window it comes in silence.
 */
export function goOnHere(view: HostInstance | null) {
  const timer = setTimeout(
    () => view && AccessibilityInfo.sendAccessibilityEvent(view, 'focus'),
    delay,
  );
  return () => clearTimeout(timer);
}
