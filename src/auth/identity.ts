/** One name for screen readers and for tests. */
export const $id = (label: string) => ({
  accessibilityLabel: label,
  accessible: true,
  testID: label,
});
