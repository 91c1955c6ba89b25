/**
 * For a message that comes by itself: a browser reads out the role, Android the live region. Of what only holds others
 * Android would make no view, and hear of no region.
 */
export const spokenAlert = {
  accessibilityRole: 'alert',
  accessibilityLiveRegion: 'polite',
  collapsable: false,
} as const;
