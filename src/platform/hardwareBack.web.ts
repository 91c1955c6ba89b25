const listeners: (() => boolean)[] = [];

/** Escape is the browser's back button. An open modal has heard it before, on `keydown`. */
export function addBackListener(listener: () => boolean): () => void {
  listeners.push(listener);
  return () => {
    const index = listeners.lastIndexOf(listener);
    if (index >= 0) listeners.splice(index, 1);
  };
}

/** Hands on a press that reached a window which no longer wants it. */
export const pressBack = () => void [...listeners].reverse().some((listener) => listener());

window.addEventListener('keyup', (event) => {
  if (event.key !== 'Escape' || event.defaultPrevented) return;
  pressBack();
});
