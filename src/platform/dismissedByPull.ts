/** For a list: a finger that pulls it puts the keyboard away. */
export const dismissedByPull: object = { keyboardDismissMode: 'on-drag' };
