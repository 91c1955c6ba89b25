/** Does nothing on devices, where the gesture handler already stops the page from scrolling. */
export const setPageScrollLocked = (_isLocked: boolean) => {};
