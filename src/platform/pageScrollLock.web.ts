let isPageScrollLocked = false;

/** Stops the browser from scrolling the page while the user drags an item or draws. */
export const setPageScrollLocked = (isLocked: boolean) => {
  isPageScrollLocked = isLocked;
};

// Only a listener that isn't passive and was added before the touch began can prevent scrolling.
const options = { passive: false };
window.addEventListener('touchmove', preventScroll, options);
// Also stop the browser from dragging images when the user drags an item or draws with a mouse.
window.addEventListener('dragstart', preventScroll);

function preventScroll(event: Event) {
  if (isPageScrollLocked) event.preventDefault();
}
