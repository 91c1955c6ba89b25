/** For a message that comes by itself: a browser reads out the role, Android the live region. */
export const spokenAlert = {
  accessibilityRole: 'alert',
  accessibilityLiveRegion: 'polite',
} as const;
