import { isLoaded, loadAsync } from 'expo-font';

/** Whether the app can be drawn without waiting for the font. */
export const isFontReady = (family: string): boolean => isLoaded(family);

/** Makes a font file known under a family name, and is done when texts can be drawn with it. */
export const loadFont = (family: string, file: number): Promise<void> => loadAsync(family, file);

/** The same for a font that nobody waits for. */
export const offerFont = loadFont;
