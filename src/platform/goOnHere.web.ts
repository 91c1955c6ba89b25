let isByKey = false;
window.addEventListener('keydown', () => (isByKey = true), { capture: true });
window.addEventListener('pointerdown', () => (isByKey = false), { capture: true });

/** The tab key goes on at this view, unless the person has gone on elsewhere. Whoever looks on sees no change. */
export function goOnHere(view: unknown) {
  if (!(view instanceof HTMLElement)) return;
  const isTitle = view.tabIndex < 0;
  if (isTitle) {
    view.tabIndex = -1; // else a text takes no focus
    view.style.outline = 'none';
  }

  // What is on its way in takes no focus before it can be seen.
  const timer = setInterval(() => {
    // A field would bring the keyboard, and a button its ring.
    if (view.isConnected && isFocusLost() && (isTitle || isByKey)) {
      view.focus({ preventScroll: true });
    } else clearInterval(timer);
  }, 100);
  return () => clearInterval(timer);
}

/** What is out of reach loses the focus a moment later. */
const isFocusLost = () =>
  document.activeElement === document.body || document.activeElement?.closest('[inert]');
