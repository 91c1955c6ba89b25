import { alertsInTurn, type SystemAlert } from './alertsInTurn';
import { element, openBrowserDialog } from './browserDialog';

// react-native-web's own alert shows nothing, and whoever awaits the answer would wait forever.
// A modal <dialog> lies above every window, keeps the focus and needs nothing to be mounted.

export const showSystemAlert = alertsInTurn(openDialog);

let count = 0;

function openDialog({ title, message, buttons, options }: SystemAlert, onClosed: () => void) {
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
    onClosed();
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
