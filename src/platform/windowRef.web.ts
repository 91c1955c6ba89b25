import { changeWindow } from './playedPhone';

/** The windows in the order in which they opened, each with what had the focus before. */
const openers = new Map<Element, Element | null>();
let count = 0;
/** Had the focus in a window that has just gone, and whose opener has not got it back yet. */
let lastFocused: Element | null = null;

/** For the ref of a modal window: does what react-native-web leaves out when one opens or closes. */
export function windowRef(window: unknown) {
  changeWindow();
  if (window instanceof HTMLElement) {
    count += 1;
    nameByHeading(window);
    bringToFront(window);
    const focused = isFocusLost() ? lastFocused : document.activeElement;
    // A field of the window can have taken the focus already. It leads nowhere once the window has gone.
    const opener = window.contains(focused) ? null : focused;
    openers.set(window, opener);
    if (opener instanceof HTMLElement) leaveFocusAbove(opener);
  } else {
    lastFocused = document.activeElement;
    // react-native-web gives the focus to the window's opener a moment after the window has gone.
    setTimeout(focusOpenerOfMenu, 50, lastFocused);
  }
}

/** What has the focus in the view, or had it before a window opened that has it now. */
export function focusedIn(view: Element): Element | null {
  let focused = isFocusLost() ? lastFocused : document.activeElement;
  while (focused && !view.contains(focused)) focused = openerOf(focused);
  return focused;
}

/** What had the focus before the window of an element opened. */
const openerOf = (element: Element) => openers.get(element.closest('[aria-modal]')!) ?? null;

const isFocusLost = () => document.activeElement === document.body;

/** A screen reader then announces the window by its heading, or else by its first text or page. */
function nameByHeading(window: HTMLElement) {
  const title =
    window.querySelector('[role=heading]') ??
    window.querySelector('div[dir]:not([aria-hidden=true]), iframe[title]');
  if (title) {
    title.id ||= `window-title-${count}`;
    window.setAttribute('aria-labelledby', title.id);
  }
  // Its content is still being loaded, or makes way for another one later.
  new MutationObserver((_, observer) => {
    if (title?.isConnected) return;
    observer.disconnect();
    nameByHeading(window);
  }).observe(window, { childList: true, subtree: true });
}

/** Windows would otherwise lie in the order in which their components were mounted, open or not. */
function bringToFront(window: HTMLElement) {
  const layer = window.closest<HTMLElement>('body > *');
  if (layer) Object.assign(layer.style, { position: 'relative', zIndex: String(10_000 + count) });
}

/** An opener that is given the focus back must not take it from a window that has opened since. */
function leaveFocusAbove(opener: HTMLElement) {
  opener.focus = (options) => {
    const topWindow = [...openers.keys()].findLast((window) => window.isConnected);
    if (!topWindow || topWindow.contains(opener)) {
      HTMLElement.prototype.focus.call(opener, options);
    }
  };
}

/** When the opener has gone itself, as a menu has that opened a dialog, the focus goes to what had opened the menu. */
function focusOpenerOfMenu(focused: Element | null) {
  lastFocused = null;
  if (isFocusLost()) {
    let opener = focused;
    while (opener && !opener.isConnected) opener = openerOf(opener);
    if (opener instanceof HTMLElement) opener.focus();
  }
  if (![...openers.keys()].some((window) => window.isConnected)) openers.clear();
}
