import { AccessibilityInfo, type HostInstance } from 'react-native';

/**
 * In milliseconds. Screen readers ignore a view that isn't visible yet. Keep this shorter than `focusDelay` so that a
 * field with autofocus gets the focus last.
 */
const delay = 100;

/**
 * Moves the screen reader's focus to a view. Screen readers announce only modal windows automatically, so use this as
 * the `ref` of the title in any other content that covers the screen.
 */
export function setAccessibilityFocus(view: HostInstance | null) {
  const timer = setTimeout(
    () => view && AccessibilityInfo.sendAccessibilityEvent(view, 'focus'),
    delay,
  );
  return () => clearTimeout(timer);
}
