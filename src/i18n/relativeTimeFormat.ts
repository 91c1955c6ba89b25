import '@formatjs/intl-relativetimeformat/locale-data/en.js';
import { languageTag } from './locales';
import { pluralCategory } from './plurals';

type Forms = Partial<Record<Intl.LDMLPluralRule, string>> & { other: string };
type Words = Record<string, { '0': string; past: Forms; future: Forms }>;

declare global {
  /** Each of the files with words adds its own to this list. */
  var __FORMATJS_RELATIVETIMEFORMAT_DATA__: { data: Words; locale: string }[];
}

/** The files whose names differ from the tags. */
const fileNames: Record<string, string> = {
  'gl-ES': 'gl',
  'pt-BR': 'pt',
  'zh-CN': 'zh',
  'zh-TW': 'zh-Hant',
};

/** Brings the words of a locale into memory. Without them it says "2 days ago" in English. */
export async function loadTimeWords(locale: string): Promise<void> {
  const { timeWords } = await import('./timeWords');
  timeWords[languageTag(locale)]?.();
}

function wordsOf(tag: string): Words {
  const all = globalThis.__FORMATJS_RELATIVETIMEFORMAT_DATA__;
  const name = fileNames[tag] ?? tag;
  return (all.find(({ locale }) => locale === name) ?? all[0]!).data;
}

const languagesWithOwnDigits = ['bn', 'fa'];

/**
 * Hermes has no `Intl.RelativeTimeFormat`, and the polyfill needs `Intl.Locale` and `Intl.PluralRules`, which it lacks as
 * well. The polyfill's words are all we need. A browser uses them too: its own formats of numbers and times take so long
 * to set up that the first boards would come a tenth later.
 */
export function formatRelativeTime(
  locale: string,
  style: 'short' | 'long',
  count: number,
  unit: Intl.RelativeTimeFormatUnitSingular,
): string {
  const tag = languageTag(locale);
  const words = wordsOf(tag)[style === 'short' ? `${unit}-short` : unit]!;
  if (count === 0) return words['0'];

  const forms = count < 0 ? words.past : words.future;
  const form = forms[pluralCategory(locale, count)] ?? forms.other;
  const distance = Math.abs(count);
  const number = languagesWithOwnDigits.includes(tag) ? distance.toLocaleString(tag) : distance;
  return form.replace('{0}', String(number));
}
