import { handleWindowChange } from './simulatedPhone';

/** The windows in the order in which they opened, each with the element that had the focus before. */
const openers = new Map<Element, Element | null>();
let count = 0;
/** The element that had the focus in a window that has just closed, until the window's opener gets the focus back. */
let lastFocused: Element | null = null;

/**
 * The ref of a modal window. Labels and stacks the windows, and moves the focus between them, which react-native-web
 * doesn't do.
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
    // react-native-web gives the focus back to the window's opener shortly after the window has closed.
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
  // The content may still be loading, or be replaced later.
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

/** When a window closes, its opener gets the focus back. Prevents this if another window has opened since. */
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
