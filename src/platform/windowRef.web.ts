/** The windows in the order in which they opened, each with what had the focus before. */
const openers = new Map<Element, Element | null>();
let count = 0;

/** For the ref of a modal window: does what react-native-web leaves out when one opens or closes. */
export function windowRef(window: unknown) {
  if (window instanceof HTMLElement) {
    count += 1;
    nameByHeading(window);
    bringToFront(window);
    openers.set(window, document.activeElement);
    if (document.activeElement instanceof HTMLElement) leaveFocusAbove(document.activeElement);
  } else {
    const focused = document.activeElement;
    // react-native-web gives the focus to the window's opener a moment after the window has gone.
    setTimeout(() => focusOpenerOfMenu(focused), 50);
  }
}

/** A screen reader then announces the window by its heading, or else by its first text. */
function nameByHeading(window: HTMLElement) {
  const title = window.querySelector('[role=heading]') ?? window.querySelector('div[dir]');
  if (!title) return;
  title.id ||= `window-title-${count}`;
  window.setAttribute('aria-labelledby', title.id);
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
  if (document.activeElement === document.body) {
    let opener = focused;
    while (opener && !opener.isConnected) {
      opener = openers.get(opener.closest('[aria-modal]')!) ?? null;
    }
    if (opener instanceof HTMLElement) opener.focus();
  }
  if (![...openers.keys()].some((window) => window.isConnected)) openers.clear();
}
