/** The colour of less important text, such as subtitles. */
export const secondaryTextClass = 'text-dark-text-200 dark:text-light-text-200';
