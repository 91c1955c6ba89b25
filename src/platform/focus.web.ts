/** A browser gives the focus to what is clicked as well, and knows when a person needs to see it. */
export const isFocusShown = (event: unknown): boolean =>
  (event as FocusEvent & { target: Element }).target.matches(':focus-visible');
