/**
 * Whether a focused control should show a focus ring. Always true on phones and tablets, because only a keyboard
 * moves the focus there.
 */
export const isFocusShown = (_event: unknown): boolean => true;
