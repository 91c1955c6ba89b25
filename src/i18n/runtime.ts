import { isLocaleRTL, resolve } from './locales';
import { getPluralCategory } from './plurals';
import { formatRelativeTime } from './formatRelativeTime';

type PluralForms = Partial<Record<Intl.LDMLPluralRule, string>>;

/**
 * The translations of one language, keyed by the English text. Texts with a count have one translation for each plural
 * form.
 */
export type MessageCatalog = Record<string, string | PluralForms>;

type Values = Record<string, string | number | null | undefined>;

/**
 * Replaces placeholders such as "%{name}" or "{name}" with their values. A placeholder without a value stays in the
 * text.
 */
export function interpolate(text: string, values?: Values): string {
  if (!values) return text;
  return text.replace(/%?\{(.*?)\}/g, (placeholder, name) => String(values[name] ?? placeholder));
}

export const pluralKey = (singular: string, plural: string): string =>
  `{COUNT, plural, one {${singular}} other {${plural}}}`;

const catalogs = new Map<string, MessageCatalog>();

/** Creates the translation functions of a locale. Texts without a translation are in English. */
export function createTranslation(name: string) {
  const locale = resolve(name);
  const catalog = locale === 'en' ? undefined : catalogs.get(locale);
  // Use `Object.hasOwn`, because the text "constructor" would otherwise return an inherited function.
  const find = (key: string) => (catalog && Object.hasOwn(catalog, key) ? catalog[key] : undefined);

  const translate = (key: string, phrase: string, values?: Values) => {
    const entry = find(key);
    return interpolate(typeof entry === 'string' && entry ? entry : phrase, values);
  };
  const translateCount = (
    context: string,
    singular: string,
    plural: string,
    count: number,
    values?: Values,
  ) => {
    const entry = find(context + pluralKey(singular, plural));
    const form = typeof entry === 'object' && entry[getPluralCategory(locale, count)];
    return interpolate(form || (count === 1 ? singular : plural), values);
  };

  return {
    __: (phrase = '', values?: Values) => translate(phrase, phrase, values),
    /** `count` only selects the plural form. To show the number, pass it in `values` as well. */
    n__: (singular: string, plural: string, count: number, values?: Values) =>
      translateCount('', singular, plural, count, values),
    p__: (context: string, phrase: string, values?: Values) =>
      translate(`${context}|${phrase}`, phrase, values),
    np__: (context: string, singular: string, plural: string, count: number, values?: Values) =>
      translateCount(`${context}|`, singular, plural, count, values),
    rt__: (date: Date | string, style?: 'short' | 'long', reference?: string | number) =>
      formatRelativeTime(locale, date, style, reference),
  };
}

export type Translation = ReturnType<typeof createTranslation>;

let currentLocale = 'en';
let current = createTranslation(currentLocale);

export function setLocale(name: string) {
  currentLocale = name;
  current = createTranslation(name);
}

export const isCurrentLocaleRTL = () => isLocaleRTL(currentLocale);

export function addTranslations(translations: Record<string, MessageCatalog>) {
  for (const [locale, catalog] of Object.entries(translations)) catalogs.set(locale, catalog);
  current = createTranslation(currentLocale);
}

// For code outside components. Components use `useTranslation`, which re-renders them when the language changes.
export const __: Translation['__'] = (...args) => current.__(...args);
export const n__: Translation['n__'] = (...args) => current.n__(...args);
export const p__: Translation['p__'] = (...args) => current.p__(...args);
export const np__: Translation['np__'] = (...args) => current.np__(...args);
export const rt__: Translation['rt__'] = (...args) => current.rt__(...args);

/** Marks a text for translation without translating it. Pass the text to `__` where it is shown. */
export const N__ = <Phrase extends string>(phrase: Phrase): Phrase => phrase;
