import type { KeyboardEventData } from 'react-native-keyboard-controller';
import { startParameters } from './startParameters';

// What a phone lays over the app: its bars and its keyboard, for a development build that is asked to play them.
// Only `.web` files import this.

type EventName = 'keyboardWillShow' | 'keyboardDidShow' | 'keyboardWillHide' | 'keyboardDidHide';
type KeyboardStep = { height: number; progress: number };

const eventListeners = new Set<(name: EventName, event: KeyboardEventData) => void>();
const moveListeners = new Set<(step: KeyboardStep) => void>();

function listen<Listener>(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
}

export const isPhonePlayed = startParameters.plays === 'phone';

export const onKeyboardEvent = (listener: (name: EventName, event: KeyboardEventData) => void) =>
  listen(eventListeners, listener);

export const keyboardStep = () => shown;

/** Calls back on every frame in which the keyboard moves. */
export const onKeyboardMove = (listener: (step: KeyboardStep) => void) =>
  listen(moveListeners, listener);

/** How much of the window the keyboard covers once it has come, the system's buttons beneath it included. */
export const keyboardHeight = () => Math.min(300, window.innerHeight / 2) + barSizes().bottom;

// In milliseconds.
const CHECK_EVERY = 50;
const MOVE_DURATION = 250;
const OPENING_DURATION = 100;

const bars = document.createElement('div');
const keyboard = document.createElement('div');

export function barSizes() {
  const size = (side: 'Top' | 'Right' | 'Bottom', index: number) =>
    isPhonePlayed ? parseFloat(getComputedStyle(bars.children[index]!)[`padding${side}`]) : 0;
  return { top: size('Top', 0), right: size('Right', 1), bottom: size('Bottom', 2), left: 0 };
}

// Whoever presses a cover presses the system, not the app: the focus stays where it is.
const cover = `position: fixed; z-index: 2147483647; background: rgb(90 90 100 / 45%); touch-action: none;`;

/** Back, home and the recent apps, in a row or one above the other. */
const buttons = `
  <div style="position: absolute; inset: 0; overflow: hidden; display: flex; flex-wrap: wrap; place-content: space-evenly">
    ${['◁', '○', '□'].map((sign) => `<span style="width: 48px; font: 20px/48px sans-serif; text-align: center">${sign}</span>`).join('')}
  </div>`;

/** Android lays them on the app without any ground of their own: the app tells what can be read there. */
export const drawButtons = (style?: 'dark' | 'light') =>
  void (bars.style.color = style === 'dark' ? 'rgb(0 0 0 / 60%)' : 'white');

function drawBars() {
  bars.setAttribute('aria-hidden', 'true');
  bars.innerHTML = `
    <div style="${cover} inset: 0 0 auto; padding-top: env(safe-area-inset-top)"></div>
    <div style="${cover} inset: 0 0 0 auto; padding-right: env(safe-area-inset-right); background: none">${buttons}</div>
    <div style="${cover} inset: auto 0 0; padding-bottom: env(safe-area-inset-bottom); background: none">${buttons}</div>`;
  document.documentElement.append(bars);
  const sizes = document.createElement('style');
  document.head.append(sizes);
  // The keyboard's library keeps the app's own window clear of buttons at its side, and no other window. The library
  // that measures the bars reads styles: the first is the app's.
  sizes.textContent = `
    #root { margin-right: env(safe-area-inset-right); }
    body > :nth-child(1 of [style*='safe-area-inset-right']) { padding-right: 0 !important; }`;
  if (parseFloat(getComputedStyle(bars.firstElementChild!).paddingTop) > 0) return;
  // A browser window has no bars of its own.
  sizes.textContent += `
    [style*='safe-area-inset-top'] { padding-top: 32px !important; }
    [style*='safe-area-inset-bottom'] { padding-bottom: 48px !important; }
    @media (orientation: landscape) and (max-height: 599px) {
      #root { margin-right: 48px; }
      [style*='safe-area-inset-bottom'] { padding-bottom: 0 !important; }
      [style*='safe-area-inset-right'] { padding-right: 48px !important; }
    }`;
}

const fields =
  'textarea:read-write, [contenteditable]:read-write, input:read-write:not([type^=date], [type=time])';

/** The field that has the focus, also within the page of a web view. */
function focusedField(): Element | null {
  let focused = document.activeElement;
  while (focused?.tagName === 'IFRAME') {
    focused = (focused as HTMLIFrameElement).contentDocument?.activeElement ?? null;
  }
  return focused?.matches(fields) ? focused : null;
}

let field: Element | null = null;
/** Has the focus without a keyboard: whoever writes put it away, or a window had not opened yet that would have had it. */
let unserved: Element | null = null;
let shown: KeyboardStep = { height: 0, progress: 0 };
let target = 0;
let frame = 0;
let windowChangedAt = -Infinity;
/** A phone gives the focus to a field when the finger leaves it, a browser as soon as the mouse goes down. */
let isPressing = false;

function tell(name: EventName, duration: number) {
  const event = {
    height: target,
    duration,
    timestamp: Date.now(),
    target: field ? 1 : -1,
    type: 'default',
    appearance: 'light',
  } as const;
  eventListeners.forEach((listener) => listener(name, event));
}

function show(step: KeyboardStep) {
  shown = step;
  keyboard.style.height = `${step.height}px`;
  keyboard.hidden = step.height === 0 && target === 0;
  moveListeners.forEach((listener) => listener(step));
}

/** In the order of Android's events: where it goes, the way there, and that it has arrived. */
function moveTo(height: number) {
  cancelAnimationFrame(frame);
  target = height;
  tell(height > 0 ? 'keyboardWillShow' : 'keyboardWillHide', MOVE_DURATION);
  const from = shown.height;
  const whole = Math.max(height, from);
  const begun = performance.now();
  show(shown);
  const move = (now: number) => {
    const part = Math.min(1, Math.max(0, now - begun) / MOVE_DURATION);
    const reached = from + (height - from) * part;
    show({ height: reached, progress: reached / whole });
    if (part < 1) frame = requestAnimationFrame(move);
    else tell(height > 0 ? 'keyboardDidShow' : 'keyboardDidHide', MOVE_DURATION);
  };
  frame = requestAnimationFrame(move);
}

/** A list that gets lower scrolls by itself: the field in it stays in sight, or as much from its top as there is room for. */
const lists = new ResizeObserver(([entry]) => {
  if (!field) return;
  const list = entry!.target;
  const [inner, outer] = [field.getBoundingClientRect(), list.getBoundingClientRect()];
  list.scrollTop += Math.max(0, Math.min(inner.bottom - outer.bottom, inner.top - outer.top));
});

function listAround(element: Element | null): Element | null {
  const parent = element?.parentElement ?? null;
  const isList = parent && /auto|scroll/.test(getComputedStyle(parent).overflowY);
  return isList ? parent : parent && listAround(parent);
}

function followFocus() {
  if (isPressing) return;
  const next = focusedField();
  const isOther = next !== field;
  if (isOther) {
    field = next;
    unserved = performance.now() - windowChangedAt < OPENING_DURATION ? field : null;
    lists.disconnect();
    const list = listAround(field);
    if (list) lists.observe(list);
  }
  const height = field && field !== unserved ? keyboardHeight() : 0;
  if (height !== target) return moveTo(height);
  if (!isOther || height === 0 || shown.height !== height) return;
  // From one field to the next the keyboard stays, and is told of anew.
  tell('keyboardWillShow', 0);
  tell('keyboardDidShow', 0);
}

/** A tap on a field that has the focus already brings the keyboard. Another request for the focus does not. */
function serve(element: EventTarget | null) {
  followFocus();
  if (element === unserved) unserved = null;
}

/** Each window has a keyboard of its own. That of the one before goes without a notice that it will. */
export function changeWindow() {
  if (!isPhonePlayed) return;
  windowChangedAt = performance.now();
  if (target === 0) return;
  cancelAnimationFrame(frame);
  target = 0;
  unserved = field;
  setTimeout(() => {
    show({ height: 0, progress: 0 });
    tell('keyboardDidHide', 0);
  });
}

function playKeyboard() {
  keyboard.setAttribute('aria-hidden', 'true');
  keyboard.dataset.testid = 'soft-keyboard';
  keyboard.style.cssText = `${cover} inset: auto 0 0; background: rgb(60 66 80 / 88%); box-sizing: border-box; border-top: 2px solid #9aa3b8`;
  keyboard.hidden = true;
  document.documentElement.append(keyboard);
  keyboard.addEventListener('click', () => (unserved = field));
  window.addEventListener('mousedown', () => (isPressing = true), true);
  window.addEventListener('mouseup', () => (isPressing = false), true);
  window.addEventListener('click', (event) => serve(event.target), true);
  // The back button puts the keyboard away first.
  window.addEventListener(
    'keyup',
    (event) => {
      if (event.key !== 'Escape' || target === 0) return;
      event.stopImmediatePropagation();
      unserved = field;
      followFocus();
    },
    true,
  );
  window.addEventListener('focusin', followFocus);
  // Tells of fields in the pages of web views, and of those that have gone.
  setInterval(followFocus, CHECK_EVERY);
}

if (isPhonePlayed) {
  drawBars();
  playKeyboard();
  // A finger on a button, a bar or a key leaves the focus where it is.
  window.addEventListener('mousedown', (event) => {
    const isInput = (event.target as Element).closest('input, textarea, [contenteditable]');
    if (field && !isInput) event.preventDefault();
  });
}
