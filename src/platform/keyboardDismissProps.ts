export const keyboardDismissProps: object = { keyboardDismissMode: 'on-drag' };
