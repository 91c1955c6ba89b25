import { element, openBrowserDialog } from './browserDialog';
import type { SystemAlertButton, SystemAlertOptions } from './systemAlertOptions';

// react-native-web's own alert shows nothing, and whoever awaits the answer would wait forever.
// A modal <dialog> lies above every window, keeps the focus and needs nothing to be mounted.

type Waiting = {
  title: string;
  message?: string;
  buttons: SystemAlertButton[];
  options: SystemAlertOptions;
};

const waiting: Waiting[] = [];
let isOpen = false;

export function showSystemAlert(
  title: string,
  message?: string,
  buttons: SystemAlertButton[] = [{ text: 'OK' }],
  options: SystemAlertOptions = {},
): void {
  waiting.push({ title, message, buttons, options });
  if (!isOpen) showNext();
}

function showNext() {
  const next = waiting.shift();
  isOpen = next !== undefined;
  if (next) openDialog(next);
}

let count = 0;

function openDialog({ title, message, buttons, options }: Waiting) {
  const id = `system-alert-${(count += 1)}`;
  const dialog = element('dialog', { role: 'alertdialog', class: 'browser-dialog' });
  dialog.setAttribute('aria-labelledby', title ? `${id}-title` : `${id}-message`);
  if (title) dialog.append(element('h2', { id: `${id}-title` }, title));
  if (message) {
    if (title) dialog.setAttribute('aria-describedby', `${id}-message`);
    dialog.append(element('p', { id: `${id}-message` }, message));
  }

  const close = (react?: () => void) => {
    dialog.close();
    dialog.remove();
    react?.();
    showNext();
  };

  const row = element('div', {});
  for (const { text, style = 'default', onPress } of buttons) {
    const button = element('button', { type: 'button', class: style }, text);
    button.addEventListener('click', () => close(onPress));
    row.append(button);
  }
  dialog.append(row);

  const dismiss = () => options.cancelable && close(options.onDismiss);
  dialog.addEventListener('click', (event) => event.target === dialog && dismiss());
  dialog.addEventListener('cancel', (event) => !options.cancelable && event.preventDefault());
  dialog.addEventListener('close', () => {
    if (!dialog.isConnected) return;
    // Escape, which a browser lets nobody refuse for ever: whoever waits for an answer gets one.
    if (options.cancelable) dismiss();
    else dialog.showModal();
  });

  openBrowserDialog(dialog);
}
