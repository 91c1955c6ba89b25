/** Whether a control that got the focus should show it. Only a keyboard gives it here, never a finger. */
export const isFocusShown = (_event: unknown): boolean => true;
