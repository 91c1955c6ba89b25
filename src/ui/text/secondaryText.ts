/** For what stands beside the main thing and must not draw the eye. */
export const secondaryText = 'text-dark-text-200 dark:text-light-text-200';
