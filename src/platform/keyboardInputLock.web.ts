/** While an overlay covers a form, only these keys work. Any other key could change the form or submit it again. */
const allowedKeys = ['Escape', 'Tab'];

/** Blocks keys in the whole parent element, because the overlay covers all of it. */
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
