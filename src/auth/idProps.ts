/** Returns the props that give a view the same label for screen readers and for tests. */
export const $id = (label: string) => ({
  accessibilityLabel: label,
  accessible: true,
  testID: label,
});
