/** Browsers also focus a control when it's clicked, so let them decide whether to show the focus. */
export const isFocusShown = (event: unknown): boolean =>
  (event as FocusEvent & { target: Element }).target.matches(':focus-visible');
