let count = 0;

/** For the ref of a modal window: does what react-native-web leaves out when one opens or closes. */
export function windowRef(window: unknown) {
  if (window instanceof HTMLElement) {
    count += 1;
    nameByHeading(window);
    bringToFront(window);
    openers.set(window, document.activeElement);
  } else {
    const focused = document.activeElement;
    // react-native-web gives the focus to the window's opener a moment after the window has gone.
    setTimeout(() => mendFocus(focused), 50);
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

/** Where the focus was when each window came. */
const openers = new WeakMap<Element, Element | null>();

const windowOf = (element: Element) => element.closest('[aria-modal]');

/**
 * The opener must not get the focus while it is in a window that opened later. And when the opener has gone itself,
 * as a menu has that opened a dialog, the focus goes to what had opened the menu.
 */
function mendFocus(focused: Element | null) {
  if (focused?.isConnected) {
    if (windowOf(focused)) focus(focused);
  } else if (document.activeElement === document.body) {
    let opener = focused;
    while (opener && !opener.isConnected) opener = openers.get(windowOf(opener)!) ?? null;
    focus(opener);
  }
}

const focus = (element: Element | null) => element instanceof HTMLElement && element.focus();
