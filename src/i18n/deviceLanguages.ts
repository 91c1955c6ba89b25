import { getLocales } from 'expo-localization';

/** The languages that the device's owner reads, the preferred one first. */
export const deviceLanguages = (): readonly string[] =>
  getLocales().map(({ languageTag }) => languageTag);
