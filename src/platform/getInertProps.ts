/**
 * Returns props that make screen readers skip a view while it is covered or not yet visible. `collapsable` must be
 * false, or Android would remove and reinsert the view's content at each change: web pages would flicker, and text
 * fields would lose the focus.
 */
export const getInertProps = (isInert: boolean): object => ({
  'aria-hidden': isInert,
  collapsable: false,
});
