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
 * Passes a back press to the newest listener. Modal windows call this, because they receive the Escape key themselves.
 */
export const pressBack = () => void [...listeners].reverse().some((listener) => listener());

window.addEventListener('keyup', (event) => {
  if (event.key === 'Escape' && !event.defaultPrevented) pressBack();
});
