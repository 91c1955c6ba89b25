import { languageTag } from './locales';

export const pluralCategory = (locale: string, count: number) =>
  new Intl.PluralRules(languageTag(locale)).select(Math.abs(count));
