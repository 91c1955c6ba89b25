import type { SystemAlertButton, SystemAlertOptions } from './systemAlertOptions';

export type SystemAlert = {
  title: string;
  message?: string;
  buttons: SystemAlertButton[];
  options: SystemAlertOptions;
};

/**
 * Shows one alert after the other: a second one would take the first away, and whoever awaits its answer would wait for
 * ever. `open` calls back when the alert has gone.
 */
export function alertsInTurn(open: (alert: SystemAlert, onClosed: () => void) => void) {
  const waiting: SystemAlert[] = [];
  let isOpen = false;

  function showNext() {
    const next = waiting.shift();
    isOpen = next !== undefined;
    if (next) open(next, showNext);
  }

  return (
    title: string,
    message?: string,
    buttons: SystemAlertButton[] = [{ text: 'OK' }],
    options: SystemAlertOptions = {},
  ): void => {
    waiting.push({ title, message, buttons, options });
    if (!isOpen) showNext();
  };
}
