const feedbackDuration = 150;

/** Runs what a press leads to once the eye has seen the press, or the menu that held it begin to close. */
export const delayVisualFeedback = (callback: () => void) => setTimeout(callback, feedbackDuration);
