/** Only what leads away passes: a press of Enter would else send the form beneath once more. */
const passing = ['Escape', 'Tab'];

export function holdKeys(cover: unknown): () => void {
  const hold = (event: KeyboardEvent) => {
    const isOnCover = cover instanceof Element && cover.contains(event.target as Node);
    if (isOnCover || passing.includes(event.key)) return;
    event.preventDefault();
    event.stopPropagation();
  };
  window.addEventListener('keydown', hold, { capture: true });
  return () => window.removeEventListener('keydown', hold, { capture: true });
}
