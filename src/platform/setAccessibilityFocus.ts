import { AccessibilityInfo, type HostInstance } from 'react-native';

/**
 * In milliseconds. Screen readers ignore a view that isn't visible yet. Keep this shorter than `focusDelay`, so that a
 * field with autofocus gets the focus last.
 */
const delay = 100;

/**
 * Moves the screen reader to this view. Use it as the `ref` of a layer's title: a layer covers the content that was
 * being read, but unlike a window, it isn't announced.
 */
export function setAccessibilityFocus(view: HostInstance | null) {
  const timer = setTimeout(
    () => view && AccessibilityInfo.sendAccessibilityEvent(view, 'focus'),
    delay,
  );
  return () => clearTimeout(timer);
}
