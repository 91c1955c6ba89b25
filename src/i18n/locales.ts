type SupportedLocale = { name: string };

/** What a person can choose, each language under its own name. */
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
  // Sets every translated text between underscores, so that a forgotten one stands out.
  ...(process.env.EXPO_PUBLIC_GATEWAY && { _e: { name: '_English_' } }),
};

/** Languages that devices and accounts name otherwise than our catalogs. */
const catalogNames: Record<string, string> = {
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
  const code = catalogNames[language] ?? language;
  return Object.hasOwn(supportedLocales, code) ? code : undefined;
}

/** The supported locale for any locale name or language tag: "de-AT" is "de", an unknown one "en". */
export const resolve = (name: string): string => findSupported(name) ?? 'en';

/** The first of the device's preferred languages that the app speaks. */
export function getDeviceLocale(): string {
  // Loaded here, since everything else in this file also runs in plain Node, where the package does not.
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  const { deviceLanguages } = require('./deviceLanguages') as typeof import('./deviceLanguages');
  const names = deviceLanguages().map(findSupported);
  return names.find((name) => name !== undefined) ?? 'en';
}

export const isLocaleRTL = (name: string): boolean =>
  ['ar', 'fa', 'he', 'ur'].includes(resolve(name));

/** The BCP 47 tag that the platform's own formatting takes; it throws for a name such as "pt_BR". */
export function languageTag(name: string): string {
  const locale = resolve(name);
  const tags: Record<string, string> = { _e: 'en', sr: 'sr-Latn', tl: 'fil' };
  return tags[locale] ?? locale.replace('_', '-');
}

export const upperCase = (text: string, locale: string): string =>
  text.toLocaleUpperCase(languageTag(locale));
