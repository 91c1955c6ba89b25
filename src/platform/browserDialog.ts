import { isCurrentLocaleRTL } from '@/i18n/runtime';

// Shared by the browser versions of the system dialogs. Only `.web` files import this.

export function createDomElement<Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  attributes: Record<string, string>,
  text?: string,
) {
  const node = document.createElement(name);
  for (const [key, value] of Object.entries(attributes)) node.setAttribute(key, value);
  if (text !== undefined) node.textContent = text;
  return node;
}

const styles = `
.browser-dialog {
  box-sizing: border-box; width: min(320px, calc(100vw - 48px)); padding: 24px 24px 12px; border: 0;
  border-radius: 20px; color: #1c1a22; background: #fff; box-shadow: 0 12px 48px rgb(0 0 0 / 28%);
  font-family: Inter-Regular, Inter, system-ui, sans-serif;
}
.browser-dialog::backdrop { background: rgb(0 0 0 / 45%); }
.browser-dialog h2 { margin: 0; font: 600 18px/24px Inter-SemiBold, system-ui, sans-serif; }
.browser-dialog p { margin: 8px 0 0; font-size: 15px; line-height: 21px; white-space: pre-line; overflow-wrap: anywhere; }
.browser-dialog div { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px; margin-top: 16px; margin-inline-end: -12px; }
.browser-dialog button {
  min-width: 48px; min-height: 44px; padding: 0 12px; border: 0; border-radius: 12px; background: none;
  color: #6b2fb3; font: 600 15px Inter-SemiBold, system-ui, sans-serif; cursor: pointer;
}
.browser-dialog button:hover { background: rgb(107 47 179 / 10%); }
.browser-dialog :focus-visible { outline: 2px solid currentColor; }
.browser-dialog button.destructive { color: #b3261e; }
.browser-dialog input {
  box-sizing: border-box; width: 100%; min-height: 44px; padding: 0 12px; border: 2px solid currentColor;
  border-radius: 12px; color: inherit; color-scheme: light dark; background: none; font: inherit; font-size: 17px;
}
@media (prefers-color-scheme: dark) {
  .browser-dialog { color: #f3f1f7; background: #2a2730; }
  .browser-dialog button { color: #d3b4ff; }
  .browser-dialog button.destructive { color: #ffb4ab; }
}`;

function addStyles() {
  if (document.getElementById('browser-dialog-styles')) return;
  document.head.append(createDomElement('style', { id: 'browser-dialog-styles' }, styles));
}

/** Shows the dialog above all windows and keeps the focus inside it. */
export function openBrowserDialog(dialog: HTMLDialogElement) {
  addStyles();
  // Escape must close only this dialog, not the window below it.
  for (const name of ['keydown', 'keyup']) {
    dialog.addEventListener(name, (event) => event.stopPropagation());
  }
  // The dialog closes on keydown. Stop the following keyup, or it would close the window below.
  dialog.addEventListener('cancel', () =>
    window.addEventListener('keyup', (event) => event.stopPropagation(), {
      capture: true,
      once: true,
    }),
  );
  dialog.dir = isCurrentLocaleRTL() ? 'rtl' : 'ltr';
  document.body.append(dialog);
  dialog.showModal();
}
