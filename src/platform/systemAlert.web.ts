import { createAlertQueue, type SystemAlert } from './createAlertQueue';
import { createDomElement, openBrowserDialog } from './browserDialog';

// react-native-web's own alert shows nothing, so code that waits for the user's response would wait forever. A modal
// <dialog> appears above every window, keeps the focus and doesn't need a mounted component.

export const showSystemAlert = createAlertQueue(openDialog);

let count = 0;

function openDialog({ title, message, buttons, options }: SystemAlert, onClosed: () => void) {
  const id = `system-alert-${(count += 1)}`;
  const dialog = createDomElement('dialog', { role: 'alertdialog', class: 'browser-dialog' });
  dialog.setAttribute('aria-labelledby', title ? `${id}-title` : `${id}-message`);
  if (title) dialog.append(createDomElement('h2', { id: `${id}-title` }, title));
  if (message) {
    if (title) dialog.setAttribute('aria-describedby', `${id}-message`);
    dialog.append(createDomElement('p', { id: `${id}-message` }, message));
  }

  const close = (callback?: () => void) => {
    dialog.close();
    dialog.remove();
    callback?.();
    onClosed();
  };

  const row = createDomElement('div', {});
  for (const { text, style = 'default', onPress } of buttons) {
    const button = createDomElement('button', { type: 'button', class: style }, text);
    button.addEventListener('click', () => close(onPress));
    row.append(button);
  }
  dialog.append(row);

  const dismiss = () => options.cancelable && close(options.onDismiss);
  dialog.addEventListener('click', (event) => event.target === dialog && dismiss());
  dialog.addEventListener('cancel', (event) => !options.cancelable && event.preventDefault());
  dialog.addEventListener('close', () => {
    if (!dialog.isConnected) return;
    // Browsers close a dialog anyway if Escape is pressed repeatedly, so reopen an alert that needs an answer.
    if (options.cancelable) dismiss();
    else dialog.showModal();
  });

  openBrowserDialog(dialog);
}
