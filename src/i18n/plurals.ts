import * as cardinals from 'make-plural/cardinals';
import { languageTag } from './locales';

type Language = Exclude<keyof typeof cardinals, 'default'>;

/** Returns the plural form that a language uses for a count. Hermes has no `Intl.PluralRules`. */
export function getPluralCategory(locale: string, count: number) {
  const language = languageTag(locale).split('-')[0] as Language;
  return cardinals[language](Math.abs(count));
}
