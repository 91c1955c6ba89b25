const feedbackDuration = 150;

/** Runs the callback after a short delay so that the user first sees the button react or the menu start to close. */
export const delayVisualFeedback = (callback: () => void) => setTimeout(callback, feedbackDuration);
