/** Does nothing on phones and tablets, where the gesture handler already stops the page from scrolling. */
export const setPageScrollLocked = (_isLocked: boolean) => {};
