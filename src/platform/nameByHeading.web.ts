let count = 0;

/** For the ref of a modal window: a screen reader then announces it by its heading, or else by its first text. */
export function nameByHeading(window: unknown) {
  if (!(window instanceof HTMLElement)) return;
  const title = window.querySelector('[role=heading]') ?? window.querySelector('div[dir]');
  if (!title) return;
  title.id ||= `window-title-${(count += 1)}`;
  window.setAttribute('aria-labelledby', title.id);
}
