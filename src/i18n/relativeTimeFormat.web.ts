import { languageTag } from './locales';

export function formatRelativeTime(
  locale: string,
  style: 'short' | 'long',
  count: number,
  unit: Intl.RelativeTimeFormatUnitSingular,
): string {
  // "auto" writes 0 seconds as "now", but also 40 hours as "yesterday", which may be the day before.
  const numeric = count === 0 ? 'auto' : 'always';
  return new Intl.RelativeTimeFormat(languageTag(locale), { style, numeric }).format(count, unit);
}
