import { AccessibilityInfo, type HostInstance } from 'react-native';

/**
 * In milliseconds. Screen readers ignore a view that isn't visible yet. Keep this shorter than `focusDelay`, so that a
 * field with autofocus gets the focus last.
 */
const delay = 100;

/**
 * Moves the screen reader's focus to this view. Screen readers announce modal windows, but not other content that
 * covers a screen, so use this as the `ref` of its title.
 */
export function setAccessibilityFocus(view: HostInstance | null) {
  const timer = setTimeout(
    () => view && AccessibilityInfo.sendAccessibilityEvent(view, 'focus'),
    delay,
  );
  return () => clearTimeout(timer);
}
