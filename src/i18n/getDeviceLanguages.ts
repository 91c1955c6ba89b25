import { getLocales } from 'expo-localization';

/** Returns the language tags from the device's settings, with the preferred language first. */
export const getDeviceLanguages = (): readonly string[] =>
  getLocales().map(({ languageTag }) => languageTag);
