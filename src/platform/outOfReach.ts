/**
 * For a view that is covered or not yet there: a screen reader passes over it. It is always one of the system's own, or
 * Android would take all that it holds out of the window at each change, and put it back: web pages blink, and fields
 * lose the focus.
 */
export const outOfReach = (isOutOfReach: boolean): object => ({
  'aria-hidden': isOutOfReach,
  collapsable: false,
});
