import { languageTag } from './locales';

const rules = new Map<string, Intl.PluralRules>();

/** The rules of a language are made once: a browser takes longer for them than for a row of a list. */
export function pluralCategory(locale: string, count: number) {
  const tag = languageTag(locale);
  const known = rules.get(tag) ?? new Intl.PluralRules(tag);
  rules.set(tag, known);
  return known.select(Math.abs(count));
}
