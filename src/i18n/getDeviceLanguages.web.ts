/**
 * Takes the languages from the browser, which lists the preferred one first.
 */
export const getDeviceLanguages = (): readonly string[] => navigator.languages;
