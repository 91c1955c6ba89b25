import type { SystemAlertButton, SystemAlertOptions } from './systemAlertOptions';

export type SystemAlert = {
  title: string;
  message?: string;
  buttons: SystemAlertButton[];
  options: SystemAlertOptions;
};

/**
 * Returns a function that shows alerts one after another. Otherwise, a new alert would replace an open one, and code
 * that waits for the user's response to the old alert would wait forever. `open` must call `onClosed` when the alert
 * has closed.
 */
export function createAlertQueue(open: (alert: SystemAlert, onClosed: () => void) => void) {
  const queue: SystemAlert[] = [];
  let isOpen = false;

  function showNext() {
    const next = queue.shift();
    isOpen = next !== undefined;
    if (next) open(next, showNext);
  }

  return (
    title: string,
    message?: string,
    buttons: SystemAlertButton[] = [{ text: 'OK' }],
    options: SystemAlertOptions = {},
  ): void => {
    queue.push({ title, message, buttons, options });
    if (!isOpen) showNext();
  };
}
