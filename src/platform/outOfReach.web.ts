/** A browser would still lead the tab key to what is only hidden from screen readers. */
export const outOfReach = (isOutOfReach: boolean): object => ({
  'aria-hidden': isOutOfReach,
  ref: (view: Element | null) => void view?.toggleAttribute('inert', isOutOfReach),
});
