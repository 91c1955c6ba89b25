import { languageTag } from './locales';

const rulesByTag = new Map<string, Intl.PluralRules>();

/** Caches the plural rules of each language, because browsers take longer to create them than to render a list row. */
export function getPluralCategory(locale: string, count: number) {
  const tag = languageTag(locale);
  const rules = rulesByTag.get(tag) ?? new Intl.PluralRules(tag);
  rulesByTag.set(tag, rules);
  return rules.select(Math.abs(count));
}
