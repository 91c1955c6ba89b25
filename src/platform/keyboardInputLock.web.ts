/** Keys that still work. All others are blocked, because Enter would submit the form again. */
const allowedKeys = ['Escape', 'Tab'];

/** Blocks all keys in the overlay's parent element, because the overlay covers all other content in it. */
export function blockKeyboardInput(overlay: unknown): () => void {
  const parent = overlay instanceof Element && overlay.parentElement;
  if (!parent) return () => {};
  const blockKey = (event: KeyboardEvent) => {
    if (allowedKeys.includes(event.key) || overlay.contains(event.target as Node)) return;
    event.preventDefault();
    event.stopPropagation();
  };
  parent.addEventListener('keydown', blockKey, { capture: true });
  return () => parent.removeEventListener('keydown', blockKey, { capture: true });
}
