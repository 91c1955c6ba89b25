import '@formatjs/intl-relativetimeformat/locale-data/en.js';
import { languageTag } from './locales';
import { getPluralCategory } from './plurals';

type Forms = Partial<Record<Intl.LDMLPluralRule, string>> & { other: string };
type Words = Record<string, { '0': string; past: Forms; future: Forms }>;

declare global {
  /** Each locale file of `@formatjs/intl-relativetimeformat` adds its words to this list. */
  var __FORMATJS_RELATIVETIMEFORMAT_DATA__: { data: Words; locale: string }[];
}

/** Maps language tags to the names of their locale files. Only contains those that differ. */
const localeFileNames: Record<string, string> = {
  'gl-ES': 'gl',
  'pt-BR': 'pt',
  'zh-CN': 'zh',
  'zh-TW': 'zh-Hant',
};

/** Loads a language's words for relative times, such as "2 days ago". Until then, English words are used. */
export async function loadTimeWords(locale: string): Promise<void> {
  const { timeWordLoaders } = await import('./timeWordLoaders');
  timeWordLoaders[languageTag(locale)]?.();
}

function getWords(tag: string): Words {
  const all = globalThis.__FORMATJS_RELATIVETIMEFORMAT_DATA__;
  const name = localeFileNames[tag] ?? tag;
  return (all.find(({ locale }) => locale === name) ?? all[0]!).data;
}

const languagesWithOwnDigits = ['bn', 'fa'];

/**
 * Formats a number of units, such as "2 days ago" for -2 and "day". Replaces `Intl.RelativeTimeFormat`, which Hermes
 * doesn't have and which browsers take noticeably long to create. Uses only the words of the polyfill, because the
 * polyfill itself needs other parts of `Intl` that Hermes lacks.
 */
export function formatTimeUnits(
  locale: string,
  style: 'short' | 'long',
  count: number,
  unit: Intl.RelativeTimeFormatUnitSingular,
): string {
  const tag = languageTag(locale);
  const words = getWords(tag)[style === 'short' ? `${unit}-short` : unit]!;
  if (count === 0) return words['0'];

  const forms = count < 0 ? words.past : words.future;
  const form = forms[getPluralCategory(locale, count)] ?? forms.other;
  const distance = Math.abs(count);
  const number = languagesWithOwnDigits.includes(tag) ? distance.toLocaleString(tag) : distance;
  return form.replace('{0}', String(number));
}
