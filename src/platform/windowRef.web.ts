import { closeSimulatedKeyboard } from './simulatedPhone';

/** The modal windows, oldest first, each with the element that had the focus before it opened. */
const openers = new Map<Element, Element | null>();
let count = 0;
/**
 * The element that had the focus when the latest window closed. Cleared once the focus has returned to the element that
 * opened the window.
 */
let lastFocused: Element | null = null;

/**
 * Use this as the `ref` of every modal window. It adds what react-native-web's windows lack: a label, the right order
 * when several are open, and the correct focus after one of them has closed.
 */
export function windowRef(window: unknown) {
  closeSimulatedKeyboard();
  if (window instanceof HTMLElement) {
    count += 1;
    nameByHeading(window);
    bringToFront(window);
    const focused = isFocusLost() ? lastFocused : document.activeElement;
    // A field in the new window may already have the focus. Don't store it as the opener, because it disappears with
    // the window.
    const opener = window.contains(focused) ? null : focused;
    openers.set(window, opener);
    if (opener instanceof HTMLElement) preventFocusStealing(opener);
  } else {
    lastFocused = document.activeElement;
    // Wait until react-native-web has given the focus back to the element that opened the window.
    setTimeout(focusOpenerOfMenu, 50, lastFocused);
  }
}

/** Returns the view's focused element, or the one that had the focus before another window opened. */
export function getFocusedElement(view: Element): Element | null {
  let focused = isFocusLost() ? lastFocused : document.activeElement;
  while (focused && !view.contains(focused)) focused = getOpener(focused);
  return focused;
}

/** Returns the element that had the focus before the window around `element` opened. */
const getOpener = (element: Element) => openers.get(element.closest('[aria-modal]')!) ?? null;

const isFocusLost = () => document.activeElement === document.body;

/** Labels the window with its heading for screen readers. Without a heading, uses the first text or iframe. */
function nameByHeading(window: HTMLElement) {
  const title =
    window.querySelector('[role=heading]') ??
    window.querySelector('div[dir]:not([aria-hidden=true]), iframe[title]');
  if (title) {
    title.id ||= `window-title-${count}`;
    window.setAttribute('aria-labelledby', title.id);
  }
  // Look for the title again if it has been replaced or hasn't loaded yet.
  new MutationObserver((_, observer) => {
    if (title?.isConnected) return;
    observer.disconnect();
    nameByHeading(window);
  }).observe(window, { childList: true, subtree: true });
}

/**
 * Shows a new window above the others. By default, react-native-web stacks windows in the order in which their
 * components were mounted.
 */
function bringToFront(window: HTMLElement) {
  const layer = window.closest<HTMLElement>('body > *');
  if (layer) Object.assign(layer.style, { position: 'relative', zIndex: String(10_000 + count) });
}

/** Stops a closing window from giving the focus back to its opener if another window has opened since. */
function preventFocusStealing(opener: HTMLElement) {
  opener.focus = (options) => {
    const topWindow = [...openers.keys()].findLast((window) => window.isConnected);
    if (!topWindow || topWindow.contains(opener)) {
      HTMLElement.prototype.focus.call(opener, options);
    }
  };
}

/**
 * After a window closes, returns the focus to the element that opened it. If that element was in a menu that has closed
 * as well, focuses the element that opened the menu.
 */
function focusOpenerOfMenu(focused: Element | null) {
  lastFocused = null;
  if (isFocusLost()) {
    let opener = focused;
    while (opener && !opener.isConnected) opener = getOpener(opener);
    if (opener instanceof HTMLElement) opener.focus();
  }
  if (![...openers.keys()].some((window) => window.isConnected)) openers.clear();
}
