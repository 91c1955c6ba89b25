/**
 * Colours text per scheme: in dark mode, `dark:` overrides the plain class.
 */
export const secondaryTextClass = 'text-dark-text-200 dark:text-light-text-200';
