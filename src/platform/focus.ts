/** Whether a focused control should show a focus ring. On devices, only a keyboard moves the focus. */
export const isFocusShown = (_event: unknown): boolean => true;
