const listeners: (() => boolean)[] = [];

/** Escape is the browser's back button. An open modal has heard it before, on `keydown`. */
export function addBackListener(listener: () => boolean): () => void {
  listeners.push(listener);
  return () => {
    const index = listeners.lastIndexOf(listener);
    if (index >= 0) listeners.splice(index, 1);
  };
}

window.addEventListener('keyup', (event) => {
  if (event.key !== 'Escape' || event.defaultPrevented) return;
  [...listeners].reverse().some((listener) => listener());
});
