/**
 * Makes screen readers announce a message when it appears. Browsers need the role, Android needs the live region.
 * Without `collapsable: false`, Android would leave out a plain container and its live region.
 */
export const alertAccessibilityProps = {
  accessibilityRole: 'alert',
  accessibilityLiveRegion: 'polite',
  collapsable: false,
} as const;
