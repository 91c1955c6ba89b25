/** A phone has the fonts in its native project, which `app.config.ts` puts there: every text has them from the start. */
export const areFontsReady = (): boolean => true;

export const loadFonts = async (): Promise<void> => {};
