let isPageScrollLocked = false;

/** Stops the browser from scrolling the page while the user drags an item or draws. */
export const setPageScrollLocked = (isLocked: boolean) => {
  isPageScrollLocked = isLocked;
};

// Only a listener that was added before the touch began can prevent scrolling.
const options = { passive: false };
window.addEventListener('touchmove', preventScroll, options);
// With a mouse, the browser would start to drag an image under the pointer.
window.addEventListener('dragstart', preventScroll);

function preventScroll(event: Event) {
  if (isPageScrollLocked) event.preventDefault();
}
