type SupportedLocale = { name: string };

/** The languages that users can select, each with its name in that language. */
export const supportedLocales: Record<string, SupportedLocale> = {
  en: { name: 'English' },
  ar: { name: 'العربية' },
  bg: { name: 'Български' },
  bn: { name: 'বাংলা' },
  ca: { name: 'Català' },
  cs: { name: 'Čeština' },
  cy: { name: 'Cymraeg' },
  da: { name: 'Dansk' },
  de: { name: 'Deutsch' },
  el: { name: 'Ελληνικά' },
  en_GB: { name: 'English (UK)' },
  es: { name: 'Español' },
  et: { name: 'Eesti' },
  fa: { name: 'فارسی' },
  fi: { name: 'Suomi' },
  fr: { name: 'Français' },
  gl_ES: { name: 'Galego' },
  he: { name: 'עברית' },
  hi: { name: 'हिन्दी' },
  hr: { name: 'Hrvatski' },
  hu: { name: 'Magyar' },
  id: { name: 'Bahasa Indonesia' },
  it: { name: 'Italiano' },
  ja: { name: '日本語' },
  ko: { name: '한국어' },
  lv: { name: 'Latviešu' },
  ms: { name: 'Bahasa Melayu' },
  nl: { name: 'Nederlands' },
  no: { name: 'Norsk' },
  pl: { name: 'Polski' },
  pt_BR: { name: 'Português (Brasil)' },
  ro: { name: 'Română' },
  ru: { name: 'Русский' },
  sk: { name: 'Slovenčina' },
  sr: { name: 'Srpski' },
  sv: { name: 'Svenska' },
  th: { name: 'ไทย' },
  tl: { name: 'Tagalog' },
  tr: { name: 'Türkçe' },
  uk: { name: 'Українська' },
  ur: { name: 'اردو' },
  vi: { name: 'Tiếng Việt' },
  zh_CN: { name: '简体中文' },
  zh_TW: { name: '繁體中文' },
  // Only in development: English with underscores around all translated texts, to find texts that aren't translated.
  ...(process.env.EXPO_PUBLIC_GATEWAY && { _e: { name: '_English_' } }),
};

/** Maps languages to catalogs with another name, for example Filipino ("fil") to Tagalog ("tl"). */
const catalogsByLanguage: Record<string, string> = {
  fil: 'tl',
  gl: 'gl_ES',
  nb: 'no',
  nn: 'no',
  pt: 'pt_BR',
  zh: 'zh_CN',
};

function findSupported(name: string): string | undefined {
  if (Object.hasOwn(supportedLocales, name)) return name;
  if (/^en.GB/i.test(name)) return 'en_GB';
  if (/^zh.(Hant|TW|HK|MO)/i.test(name)) return 'zh_TW';
  const language = name.toLowerCase().split(/[-_]/)[0]!;
  const code = catalogsByLanguage[language] ?? language;
  return Object.hasOwn(supportedLocales, code) ? code : undefined;
}

/** Returns the supported locale for any locale name or language tag, such as "de" for "de-AT". Defaults to "en". */
export const resolve = (name: string): string => findSupported(name) ?? 'en';

/** Returns the first of the device's languages that the app supports. Defaults to "en". */
export function getDeviceLocale(): string {
  // Don't import this at the top: scripts use this file in plain Node, where `expo-localization` doesn't load.
  const { getDeviceLanguages } =
    // eslint-disable-next-line @typescript-eslint/no-require-imports
    require('./getDeviceLanguages') as typeof import('./getDeviceLanguages');
  const names = getDeviceLanguages().map(findSupported);
  return names.find((name) => name !== undefined) ?? 'en';
}

export const isLocaleRTL = (name: string): boolean =>
  ['ar', 'fa', 'he', 'ur'].includes(resolve(name));

const specialTags: Record<string, string> = { _e: 'en', sr: 'sr-Latn', tl: 'fil' };

/** Returns the BCP 47 tag, such as "pt-BR". `Intl` and `toLocaleString` throw for a locale name such as "pt_BR". */
export function languageTag(name: string): string {
  const locale = resolve(name);
  return specialTags[locale] ?? locale.replace('_', '-');
}

export const upperCase = (text: string, locale: string): string =>
  text.toLocaleUpperCase(languageTag(locale));
