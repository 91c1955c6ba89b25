const maxWait = 3000;
let markShown = () => {};
const firstScreenShown = new Promise<void>((resolve) => (markShown = resolve));

/** Call this when the first screen is ready to use. */
export const markFirstScreenShown = () => markShown();

/**
 * Resolves when the first screen is visible. Wait for this before any work that the first screen doesn't need. Also
 * resolves after `maxWait`, because the share extension never shows the first screen.
 */
export const waitForFirstScreen = () =>
  Promise.race([firstScreenShown, new Promise<void>((resolve) => setTimeout(resolve, maxWait))]);
