let isTouchKept = false;

/** While something is held, a finger moves it: the browser would scroll the page instead. */
export const keepTouch = (isHeld: boolean) => {
  isTouchKept = isHeld;
};

// Only a listener that was there before the touch began can stop the scrolling.
const options = { passive: false };
window.addEventListener('touchmove', keepFromBrowser, options);
// Under a mouse it would begin to drag whatever picture has come beneath it since.
window.addEventListener('dragstart', keepFromBrowser);

function keepFromBrowser(event: Event) {
  if (isTouchKept) event.preventDefault();
}
