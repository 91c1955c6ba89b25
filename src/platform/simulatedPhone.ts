import type { KeyboardEventData } from 'react-native-keyboard-controller';
import { startParameters } from './startParameters';

// Simulates a phone's system bars and keyboard on top of the app, in a development build with `plays=phone` in its URL.
// Only `.web` files import this.

type EventName = 'keyboardWillShow' | 'keyboardDidShow' | 'keyboardWillHide' | 'keyboardDidHide';
type KeyboardPosition = { height: number; progress: number };

const eventListeners = new Set<(name: EventName, event: KeyboardEventData) => void>();
const moveListeners = new Set<(step: KeyboardPosition) => void>();

function listen<Listener>(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
}

export const isPhoneSimulated = startParameters.plays === 'phone';

export const onKeyboardEvent = (listener: (name: EventName, event: KeyboardEventData) => void) =>
  listen(eventListeners, listener);

export const getKeyboardPosition = () => position;

export const onKeyboardMove = (listener: (step: KeyboardPosition) => void) =>
  listen(moveListeners, listener);

/** Returns the height of the open keyboard, including the system buttons below it. */
export const getKeyboardHeight = () =>
  Math.min(300, window.innerHeight / 2) + getSystemBarInsets().bottom;

// In milliseconds.
const POLL_INTERVAL = 50;
const MOVE_DURATION = 250;
const OPENING_DURATION = 100;

const bars = document.createElement('div');
const keyboard = document.createElement('div');

export function getSystemBarInsets() {
  const size = (side: 'Top' | 'Right' | 'Bottom', index: number) =>
    isPhoneSimulated ? parseFloat(getComputedStyle(bars.children[index]!)[`padding${side}`]) : 0;
  return { top: size('Top', 0), right: size('Right', 1), bottom: size('Bottom', 2), left: 0 };
}

// The simulated bars and keyboard cover the app so that touches don't reach it.
const overlayStyle = `position: fixed; z-index: 2147483647; background: rgb(90 90 100 / 45%); touch-action: none;`;

/** The back, home and recent apps buttons, in a row or a column. */
const buttons = `
  <div style="position: absolute; inset: 0; overflow: hidden; display: flex; flex-wrap: wrap; place-content: space-evenly">
    ${['◁', '○', '□'].map((sign) => `<span style="width: 48px; font: 20px/48px sans-serif; text-align: center">${sign}</span>`).join('')}
  </div>`;

/**
 * Sets the colour of the navigation buttons. Android shows them directly over the app, so the app chooses a legible
 * colour.
 */
export const setNavigationButtonStyle = (style?: 'dark' | 'light') =>
  void (bars.style.color = style === 'dark' ? 'rgb(0 0 0 / 60%)' : 'white');

function renderSystemBars() {
  bars.setAttribute('aria-hidden', 'true');
  bars.innerHTML = `
    <div style="${overlayStyle} inset: 0 0 auto; padding-top: env(safe-area-inset-top)"></div>
    <div style="${overlayStyle} inset: 0 0 0 auto; padding-right: env(safe-area-inset-right); background: none">${buttons}</div>
    <div style="${overlayStyle} inset: auto 0 0; padding-bottom: env(safe-area-inset-bottom); background: none">${buttons}</div>`;
  document.documentElement.append(bars);
  const sizes = document.createElement('style');
  document.head.append(sizes);
  // In landscape, the navigation buttons are at the side. As on Android, the app's own window ends next to them, but
  // modal windows extend under them. react-native-safe-area-context measures each window's insets with an invisible
  // element that has these styles. The first such element belongs to the app's own window, which needs no inset for the
  // buttons.
  sizes.textContent = `
    #root { margin-right: env(safe-area-inset-right); }
    body > :nth-child(1 of [style*='safe-area-inset-right']) { padding-right: 0 !important; }`;
  if (parseFloat(getComputedStyle(bars.firstElementChild!).paddingTop) > 0) return;
  // This browser window has no system bars of its own, so set the sizes of the simulated ones.
  sizes.textContent += `
    [style*='safe-area-inset-top'] { padding-top: 32px !important; }
    [style*='safe-area-inset-bottom'] { padding-bottom: 48px !important; }
    @media (orientation: landscape) and (max-height: 599px) {
      #root { margin-right: 48px; }
      [style*='safe-area-inset-bottom'] { padding-bottom: 0 !important; }
      [style*='safe-area-inset-right'] { padding-right: 48px !important; }
    }`;
}

const fieldSelector =
  'textarea:read-write, [contenteditable]:read-write, input:read-write:not([type^=date], [type=time])';

/** Returns the focused text field, even if it is in a web view's page. */
function getFocusedField(): Element | null {
  let focused = document.activeElement;
  while (focused?.tagName === 'IFRAME') {
    focused = (focused as HTMLIFrameElement).contentDocument?.activeElement ?? null;
  }
  return focused?.matches(fieldSelector) ? focused : null;
}

let field: Element | null = null;
/**
 * The focused field, if its keyboard is hidden: either the user closed the keyboard, or the field was focused while a
 * window was still opening.
 */
let fieldWithoutKeyboard: Element | null = null;
let position: KeyboardPosition = { height: 0, progress: 0 };
let targetHeight = 0;
let animationFrame = 0;
let windowChangedAt = -Infinity;
/**
 * Whether the mouse button is down. Phones focus a field only when the user lifts the finger, so ignore focus changes
 * until then.
 */
let isPressing = false;

function sendEvent(name: EventName, duration: number) {
  const event = {
    height: targetHeight,
    duration,
    timestamp: Date.now(),
    target: field ? 1 : -1,
    type: 'default',
    appearance: 'light',
  } as const;
  eventListeners.forEach((listener) => listener(name, event));
}

function setPosition(step: KeyboardPosition) {
  position = step;
  keyboard.style.height = `${step.height}px`;
  keyboard.hidden = step.height === 0 && targetHeight === 0;
  moveListeners.forEach((listener) => listener(step));
}

/**
 * Moves the simulated keyboard. Like Android, sends an event before the keyboard moves, its position during each frame,
 * and an event at the end.
 */
function moveKeyboard(height: number) {
  cancelAnimationFrame(animationFrame);
  targetHeight = height;
  sendEvent(height > 0 ? 'keyboardWillShow' : 'keyboardWillHide', MOVE_DURATION);
  const from = position.height;
  const openHeight = Math.max(height, from);
  const startedAt = performance.now();
  setPosition(position);
  const move = (now: number) => {
    const fraction = Math.min(1, Math.max(0, now - startedAt) / MOVE_DURATION);
    const currentHeight = from + (height - from) * fraction;
    setPosition({ height: currentHeight, progress: currentHeight / openHeight });
    if (fraction < 1) animationFrame = requestAnimationFrame(move);
    else sendEvent(height > 0 ? 'keyboardDidShow' : 'keyboardDidHide', MOVE_DURATION);
  };
  animationFrame = requestAnimationFrame(move);
}

/**
 * When the keyboard shrinks a list, scrolls the focused field back into view. If the field doesn't fit, shows its top.
 */
const listObserver = new ResizeObserver(([entry]) => {
  if (!field) return;
  const list = entry!.target;
  const [inner, outer] = [field.getBoundingClientRect(), list.getBoundingClientRect()];
  list.scrollTop += Math.max(0, Math.min(inner.bottom - outer.bottom, inner.top - outer.top));
});

function findScrollParent(element: Element | null): Element | null {
  const parent = element?.parentElement ?? null;
  const isList = parent && /auto|scroll/.test(getComputedStyle(parent).overflowY);
  return isList ? parent : parent && findScrollParent(parent);
}

function handleFocusChange() {
  if (isPressing) return;
  const next = getFocusedField();
  const hasChanged = next !== field;
  if (hasChanged) {
    field = next;
    fieldWithoutKeyboard = performance.now() - windowChangedAt < OPENING_DURATION ? field : null;
    listObserver.disconnect();
    const list = findScrollParent(field);
    if (list) listObserver.observe(list);
  }
  const height = field && field !== fieldWithoutKeyboard ? getKeyboardHeight() : 0;
  if (height !== targetHeight) return moveKeyboard(height);
  if (!hasChanged || height === 0 || position.height !== height) return;
  // When the focus moves to another field, the keyboard stays open and sends its events again.
  sendEvent('keyboardWillShow', 0);
  sendEvent('keyboardDidShow', 0);
}

/**
 * As on Android, tapping a field that already has the focus opens the keyboard, but focusing it again from code
 * doesn't.
 */
function handleTap(element: EventTarget | null) {
  handleFocusChange();
  if (element === fieldWithoutKeyboard) fieldWithoutKeyboard = null;
}

/**
 * Call this when a modal window opens or closes. On Android, each window has its own keyboard, so the previous window's
 * keyboard closes, without a `keyboardWillHide` event.
 */
export function closeSimulatedKeyboard() {
  if (!isPhoneSimulated) return;
  windowChangedAt = performance.now();
  if (targetHeight === 0) return;
  cancelAnimationFrame(animationFrame);
  targetHeight = 0;
  fieldWithoutKeyboard = field;
  setTimeout(() => {
    setPosition({ height: 0, progress: 0 });
    sendEvent('keyboardDidHide', 0);
  });
}

function simulateKeyboard() {
  keyboard.setAttribute('aria-hidden', 'true');
  keyboard.dataset.testid = 'soft-keyboard';
  keyboard.style.cssText = `${overlayStyle} inset: auto 0 0; background: rgb(60 66 80 / 88%); box-sizing: border-box; border-top: 2px solid #9aa3b8`;
  keyboard.hidden = true;
  document.documentElement.append(keyboard);
  keyboard.addEventListener('click', () => (fieldWithoutKeyboard = field));
  window.addEventListener('mousedown', () => (isPressing = true), true);
  window.addEventListener('mouseup', () => (isPressing = false), true);
  window.addEventListener('click', (event) => handleTap(event.target), true);
  // Escape acts as the back button, which closes an open keyboard first.
  window.addEventListener(
    'keyup',
    (event) => {
      if (event.key !== 'Escape' || targetHeight === 0) return;
      event.stopImmediatePropagation();
      fieldWithoutKeyboard = field;
      handleFocusChange();
    },
    true,
  );
  window.addEventListener('focusin', handleFocusChange);
  // `focusin` doesn't fire for fields inside an iframe or for fields that are removed, so poll as well.
  setInterval(handleFocusChange, POLL_INTERVAL);
}

if (isPhoneSimulated) {
  renderSystemBars();
  simulateKeyboard();
  // On a phone, the focus doesn't move when the user touches a button, a bar or a key.
  window.addEventListener('mousedown', (event) => {
    const isInput = (event.target as Element).closest('input, textarea, [contenteditable]');
    if (field && !isInput) event.preventDefault();
  });
}
