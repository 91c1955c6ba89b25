import * as cardinals from 'make-plural/cardinals';
import { languageTag } from './locales';

type Language = Exclude<keyof typeof cardinals, 'default'>;

/** Which of a language's plural forms a count takes. Hermes has no `Intl.PluralRules`. */
export function pluralCategory(locale: string, count: number) {
  const language = languageTag(locale).split('-')[0] as Language;
  return cardinals[language](Math.abs(count));
}
