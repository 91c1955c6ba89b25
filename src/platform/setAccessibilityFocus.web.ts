let isUsingKeyboard = false;
window.addEventListener('keydown', () => (isUsingKeyboard = true), { capture: true });
window.addEventListener('pointerdown', () => (isUsingKeyboard = false), { capture: true });

/**
 * Makes the Tab key continue from this view, unless the user has already moved the focus. Users of a mouse or a
 * touchscreen see no difference.
 */
export function setAccessibilityFocus(view: unknown) {
  if (!(view instanceof HTMLElement)) return;
  const isTitle = view.tabIndex < 0;
  if (isTitle) {
    view.tabIndex = -1; // makes text focusable
    view.style.outline = 'none';
  }

  // A view that is still appearing can't be focused yet, so keep trying until it has the focus.
  const timer = setInterval(() => {
    // Always focus a title, but a control only for keyboard users: a focused text field opens the keyboard, and a
    // focused button shows a focus ring.
    if (view.isConnected && isFocusLost() && (isTitle || isUsingKeyboard)) {
      view.focus({ preventScroll: true });
    } else clearInterval(timer);
  }, 100);
  return () => clearInterval(timer);
}

/** Also true if an inert element has the focus, because the browser is about to remove the focus from it. */
const isFocusLost = () =>
  document.activeElement === document.body || document.activeElement?.closest('[inert]');
