const maxWait = 3000;
let markShown = () => {};
const firstScreenShown = new Promise<void>((resolve) => (markShown = resolve));

/** Call this when the user can use the first screen. */
export const markFirstScreenShown = () => markShown();

/**
 * Resolves when the first screen is visible. Wait for this before any work that the first screen doesn't need. Also
 * resolves after a time limit, because the share screen opens without a first screen.
 */
export const waitForFirstScreen = () =>
  Promise.race([firstScreenShown, new Promise<void>((resolve) => setTimeout(resolve, maxWait))]);
