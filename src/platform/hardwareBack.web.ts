const listeners: (() => boolean)[] = [];

/**
 * In browsers, the Escape key replaces a phone's back button. An open react-native-web modal receives the key first and
 * stops the event.
 */
export function addBackListener(listener: () => boolean): () => void {
  listeners.push(listener);
  return () => {
    const index = listeners.lastIndexOf(listener);
    if (index >= 0) listeners.splice(index, 1);
  };
}

/**
 * Call this when a modal window receives a back press. Calls the newest listener, because another window may have
 * opened since.
 */
export const pressBack = () => void [...listeners].reverse().some((listener) => listener());

window.addEventListener('keyup', (event) => {
  if (event.key !== 'Escape' || event.defaultPrevented) return;
  pressBack();
});
