import { handleWindowChange } from './simulatedPhone';

/** The modal windows in the order in which they opened, each with the element that had the focus before it opened. */
const openers = new Map<Element, Element | null>();
let count = 0;
/**
 * The element that had the focus in the window that has just closed. Cleared once the focus is back where it was before
 * the window opened.
 */
let lastFocused: Element | null = null;

/**
 * The `ref` of every modal window. Adds what the windows of react-native-web lack: a label, the right order when
 * several are open, and the correct focus after one of them has closed.
 */
export function windowRef(window: unknown) {
  handleWindowChange();
  if (window instanceof HTMLElement) {
    count += 1;
    nameByHeading(window);
    bringToFront(window);
    const focused = isFocusLost() ? lastFocused : document.activeElement;
    // If a field in the window already has the focus, don't store it: it can't get the focus back once the window has
    // closed.
    const opener = window.contains(focused) ? null : focused;
    openers.set(window, opener);
    if (opener instanceof HTMLElement) preventFocusStealing(opener);
  } else {
    lastFocused = document.activeElement;
    // Wait until react-native-web has given the focus back to the element that opened the window.
    setTimeout(focusOpenerOfMenu, 50, lastFocused);
  }
}

/** Returns the element in the view that has the focus, or had it before another window opened. */
export function getFocusedElement(view: Element): Element | null {
  let focused = isFocusLost() ? lastFocused : document.activeElement;
  while (focused && !view.contains(focused)) focused = getOpener(focused);
  return focused;
}

/** Returns the element that had the focus before the window around `element` opened. */
const getOpener = (element: Element) => openers.get(element.closest('[aria-modal]')!) ?? null;

const isFocusLost = () => document.activeElement === document.body;

/** Makes screen readers announce the window by its heading, or else by its first text or page. */
function nameByHeading(window: HTMLElement) {
  const title =
    window.querySelector('[role=heading]') ??
    window.querySelector('div[dir]:not([aria-hidden=true]), iframe[title]');
  if (title) {
    title.id ||= `window-title-${count}`;
    window.setAttribute('aria-labelledby', title.id);
  }
  // Choose the title again if it is replaced, or if it hasn't loaded yet.
  new MutationObserver((_, observer) => {
    if (title?.isConnected) return;
    observer.disconnect();
    nameByHeading(window);
  }).observe(window, { childList: true, subtree: true });
}

/**
 * Shows a new window on top of the others. By default, windows are stacked in the order in which their components were
 * mounted.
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
 * Focuses the opener of a closed window. If the opener no longer exists, such as a menu that opened a dialog, focuses
 * the element that opened the menu.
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
