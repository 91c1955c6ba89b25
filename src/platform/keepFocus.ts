/** For a button that changes what is being written: the writing goes on after a press. */
export const keepFocus = {};
