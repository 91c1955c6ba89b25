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
export const keyboardHeight = () => Math.min(300, window.innerHeight / 2) + barBelow();

const CHECK_EVERY = 50;
const MOVE_DURATION = 250;

const bars = document.createElement('div');
const keyboard = document.createElement('div');
const barBelow = () => parseFloat(getComputedStyle(bars.lastElementChild!).paddingBottom) || 0;

// Whoever presses a cover presses the system, not the app: the focus stays where it is.
const cover = `position: fixed; z-index: 2147483647; background: rgb(90 90 100 / 45%); touch-action: none;`;

function drawBars() {
  bars.setAttribute('aria-hidden', 'true');
  bars.innerHTML = `
    <div style="${cover} inset: 0 0 auto; padding-top: env(safe-area-inset-top)"></div>
    <div style="${cover} inset: 0 0 0 auto; padding-right: env(safe-area-inset-right)"></div>
    <div style="${cover} inset: auto 0 0; padding-bottom: env(safe-area-inset-bottom)"></div>`;
  document.documentElement.append(bars);
  if (parseFloat(getComputedStyle(bars.firstElementChild!).paddingTop) > 0) return;
  // A browser window has no bars of its own. The library that measures them reads such styles, too.
  const sizes = document.createElement('style');
  sizes.textContent = `
    [style*='safe-area-inset-top'] { padding-top: 32px !important; }
    [style*='safe-area-inset-bottom'] { padding-bottom: 48px !important; }
    @media (orientation: landscape) and (max-height: 599px) {
      [style*='safe-area-inset-bottom'] { padding-bottom: 0 !important; }
      [style*='safe-area-inset-right'] { padding-right: 48px !important; }
    }`;
  document.head.append(sizes);
}

/** The field that has the focus, also within the page of a web view. */
function focusedField(): Element | null {
  let focused = document.activeElement;
  while (focused?.tagName === 'IFRAME') {
    focused = (focused as HTMLIFrameElement).contentDocument?.activeElement ?? null;
  }
  return focused?.matches(
    'textarea:read-write, [contenteditable]:read-write, input:read-write:not([type=range], [type=color], [type=file])',
  )
    ? focused
    : null;
}

let field: Element | null = null;
/** Put away by its own key, while the field keeps the focus. */
let isPutAway = false;
let shown: KeyboardStep = { height: 0, progress: 0 };
let target = 0;
let frame = 0;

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
  keyboard.hidden = step.height === 0;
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
  const move = (now: number) => {
    const part = Math.min(1, Math.max(0, now - begun) / MOVE_DURATION);
    const reached = from + (height - from) * part;
    show({ height: reached, progress: reached / whole });
    if (part < 1) frame = requestAnimationFrame(move);
    else tell(height > 0 ? 'keyboardDidShow' : 'keyboardDidHide', MOVE_DURATION);
  };
  frame = requestAnimationFrame(move);
}

function followFocus() {
  const next = focusedField();
  const isOther = next !== field;
  field = next;
  if (isOther) isPutAway = false;
  const height = field && !isPutAway ? keyboardHeight() : 0;
  if (height !== target) return moveTo(height);
  if (!isOther || height === 0 || shown.height !== height) return;
  // From one field to the next the keyboard stays, and is told of anew.
  tell('keyboardWillShow', 0);
  tell('keyboardDidShow', 0);
}

if (isPhonePlayed) {
  drawBars();
  keyboard.setAttribute('aria-hidden', 'true');
  keyboard.dataset.testid = 'soft-keyboard';
  keyboard.style.cssText = `${cover} inset: auto 0 0; background: rgb(60 66 80 / 88%); box-sizing: border-box; border-top: 2px solid #9aa3b8`;
  keyboard.hidden = true;
  keyboard.addEventListener('click', () => (isPutAway = true));
  document.documentElement.append(keyboard);
  for (const part of [bars, keyboard]) {
    part.addEventListener('mousedown', (event) => event.preventDefault());
  }
  // A tap on the field itself brings it back.
  window.addEventListener('pointerdown', (event) => {
    if (event.target === field) isPutAway = false;
  });
  setInterval(followFocus, CHECK_EVERY);
}
