/** Only what leads away passes: a press of Enter would else send the form beneath once more. */
const passing = ['Escape', 'Tab'];

/** A cover lies over whatever else its parent holds. */
export function holdKeys(cover: unknown): () => void {
  const parent = cover instanceof Element && cover.parentElement;
  if (!parent) return () => {};
  const hold = (event: KeyboardEvent) => {
    if (passing.includes(event.key) || cover.contains(event.target as Node)) return;
    event.preventDefault();
    event.stopPropagation();
  };
  parent.addEventListener('keydown', hold, { capture: true });
  return () => parent.removeEventListener('keydown', hold, { capture: true });
}
