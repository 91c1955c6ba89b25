/** Phones and tablets have all fonts from the start, because `app.config.ts` adds them to the native project. */
export const areFontsReady = (): boolean => true;

export const loadFonts = async (): Promise<void> => {};
