/**
 * Reads the browser's language list, which is already ordered by the user's preference.
 */
export const deviceLanguages = (): readonly string[] => navigator.languages;
