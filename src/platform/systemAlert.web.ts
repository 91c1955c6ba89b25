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
  addStyles();
  const id = `system-alert-${(count += 1)}`;
  const dialog = element('dialog', { role: 'alertdialog', class: 'system-alert' });
  dialog.setAttribute('aria-labelledby', `${id}-title`);
  dialog.append(element('h2', { id: `${id}-title` }, title));
  if (message) {
    dialog.setAttribute('aria-describedby', `${id}-message`);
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
  dialog.addEventListener('cancel', (event) => {
    event.preventDefault();
    dismiss();
  });
  dialog.addEventListener('click', (event) => event.target === dialog && dismiss());
  // Escape closes this dialog, not also what lies beneath it.
  for (const name of ['keydown', 'keyup']) {
    dialog.addEventListener(name, (event) => event.stopPropagation());
  }

  document.body.append(dialog);
  dialog.showModal();
}

function element(name: string, attributes: Record<string, string>, text?: string) {
  const made = document.createElement(name) as HTMLDialogElement;
  for (const [key, value] of Object.entries(attributes)) made.setAttribute(key, value);
  if (text !== undefined) made.textContent = text;
  return made;
}

const styles = `
.system-alert {
  box-sizing: border-box; width: min(320px, calc(100vw - 48px)); padding: 24px 24px 12px; border: 0;
  border-radius: 20px; color: #1c1a22; background: #fff; box-shadow: 0 12px 48px rgb(0 0 0 / 28%);
  font-family: Inter-Regular, Inter, system-ui, sans-serif;
}
.system-alert::backdrop { background: rgb(0 0 0 / 45%); }
.system-alert h2 { margin: 0; font-size: 18px; line-height: 24px; font-weight: 600; }
.system-alert p { margin: 8px 0 0; font-size: 15px; line-height: 21px; white-space: pre-line; }
.system-alert div { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px; margin: 16px -12px 0 0; }
.system-alert button {
  min-width: 48px; min-height: 44px; padding: 0 12px; border: 0; border-radius: 12px; background: none;
  color: #6b2fb3; font: inherit; font-size: 15px; font-weight: 600; cursor: pointer;
}
.system-alert button:hover, .system-alert button:focus-visible { background: rgb(107 47 179 / 10%); outline: 0; }
.system-alert button.destructive { color: #b3261e; }
@media (prefers-color-scheme: dark) {
  .system-alert { color: #f3f1f7; background: #2a2730; }
  .system-alert button { color: #d3b4ff; }
  .system-alert button.destructive { color: #ffb4ab; }
}`;

function addStyles() {
  if (document.getElementById('system-alert-styles')) return;
  document.head.append(element('style', { id: 'system-alert-styles' }, styles));
}
