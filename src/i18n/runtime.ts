import { isLocaleRTL, resolve } from './locales';
import { pluralCategory } from './plurals';
import { relativeTime } from './relativeTime';

type PluralForms = Partial<Record<Intl.LDMLPluralRule, string>>;

/** One language's texts by their English text; a counted text has one for each plural form. */
export type MessageCatalog = Record<string, string | PluralForms>;

type Values = Record<string, string | number | null | undefined>;

/** Fills "%{name}" and "{name}"; a placeholder without a value stays visible. */
export function interpolate(text: string, values?: Values): string {
  if (!values) return text;
  return text.replace(/%?\{(.*?)\}/g, (placeholder, name) => String(values[name] ?? placeholder));
}

export const pluralKey = (singular: string, plural: string): string =>
  `{COUNT, plural, one {${singular}} other {${plural}}}`;

const catalogs = new Map<string, MessageCatalog>();

/** The translation functions of one locale. What its catalog lacks shows in English. */
export function translationOf(name: string) {
  const locale = resolve(name);
  const catalog = locale === 'en' ? undefined : catalogs.get(locale);
  // A text such as "constructor" must not find what every object has.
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
    const form = typeof entry === 'object' && entry[pluralCategory(locale, count)];
    return interpolate(form || (count === 1 ? singular : plural), values);
  };

  return {
    __: (phrase = '', values?: Values) => translate(phrase, phrase, values),
    /** The count only picks the form: to show it, pass it among the values too. */
    n__: (singular: string, plural: string, count: number, values?: Values) =>
      translateCount('', singular, plural, count, values),
    p__: (context: string, phrase: string, values?: Values) =>
      translate(`${context}|${phrase}`, phrase, values),
    np__: (context: string, singular: string, plural: string, count: number, values?: Values) =>
      translateCount(`${context}|`, singular, plural, count, values),
    rt__: (date: Date | string, style?: 'short' | 'long', reference?: string | number) =>
      relativeTime(locale, date, style, reference),
  };
}

export type Translation = ReturnType<typeof translationOf>;

let currentLocale = 'en';
let current = translationOf(currentLocale);

export function setLocale(name: string) {
  currentLocale = name;
  current = translationOf(name);
}

/** Whether the language that the app shows is written from the right. */
export const isShownRTL = () => isLocaleRTL(currentLocale);

export function addTranslations(translations: Record<string, MessageCatalog>) {
  for (const [locale, catalog] of Object.entries(translations)) catalogs.set(locale, catalog);
  current = translationOf(currentLocale);
}

// For code that is no view; views take the same functions from `useTranslation` and follow the language.
export const __: Translation['__'] = (...args) => current.__(...args);
export const n__: Translation['n__'] = (...args) => current.n__(...args);
export const p__: Translation['p__'] = (...args) => current.p__(...args);
export const np__: Translation['np__'] = (...args) => current.np__(...args);
export const rt__: Translation['rt__'] = (...args) => current.rt__(...args);

/** Marks a text that is translated elsewhere. */
export const N__ = <Phrase extends string>(phrase: Phrase): Phrase => phrase;
