/** Props for a list that hides the keyboard when the user drags it. */
export const keyboardDismissProps: object = { keyboardDismissMode: 'on-drag' };
