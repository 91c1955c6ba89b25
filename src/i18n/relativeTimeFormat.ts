/* eslint-disable @typescript-eslint/no-require-imports -- only the languages in use are evaluated */
import { languageTag } from './locales';
import { pluralCategory } from './plurals';

type Forms = Partial<Record<Intl.LDMLPluralRule, string>> & { other: string };
type Words = Record<string, { '0': string; past: Forms; future: Forms }>;

declare global {
  var __FORMATJS_RELATIVETIMEFORMAT_DATA__: { data: Words }[];
}

const loaders: Record<string, () => unknown> = {
  ar: () => require('@formatjs/intl-relativetimeformat/locale-data/ar.js'),
  bg: () => require('@formatjs/intl-relativetimeformat/locale-data/bg.js'),
  bn: () => require('@formatjs/intl-relativetimeformat/locale-data/bn.js'),
  ca: () => require('@formatjs/intl-relativetimeformat/locale-data/ca.js'),
  cs: () => require('@formatjs/intl-relativetimeformat/locale-data/cs.js'),
  cy: () => require('@formatjs/intl-relativetimeformat/locale-data/cy.js'),
  da: () => require('@formatjs/intl-relativetimeformat/locale-data/da.js'),
  de: () => require('@formatjs/intl-relativetimeformat/locale-data/de.js'),
  el: () => require('@formatjs/intl-relativetimeformat/locale-data/el.js'),
  en: () => require('@formatjs/intl-relativetimeformat/locale-data/en.js'),
  'en-GB': () => require('@formatjs/intl-relativetimeformat/locale-data/en-GB.js'),
  es: () => require('@formatjs/intl-relativetimeformat/locale-data/es.js'),
  et: () => require('@formatjs/intl-relativetimeformat/locale-data/et.js'),
  fa: () => require('@formatjs/intl-relativetimeformat/locale-data/fa.js'),
  fil: () => require('@formatjs/intl-relativetimeformat/locale-data/fil.js'),
  fi: () => require('@formatjs/intl-relativetimeformat/locale-data/fi.js'),
  fr: () => require('@formatjs/intl-relativetimeformat/locale-data/fr.js'),
  'gl-ES': () => require('@formatjs/intl-relativetimeformat/locale-data/gl.js'),
  he: () => require('@formatjs/intl-relativetimeformat/locale-data/he.js'),
  hi: () => require('@formatjs/intl-relativetimeformat/locale-data/hi.js'),
  hr: () => require('@formatjs/intl-relativetimeformat/locale-data/hr.js'),
  hu: () => require('@formatjs/intl-relativetimeformat/locale-data/hu.js'),
  id: () => require('@formatjs/intl-relativetimeformat/locale-data/id.js'),
  it: () => require('@formatjs/intl-relativetimeformat/locale-data/it.js'),
  ja: () => require('@formatjs/intl-relativetimeformat/locale-data/ja.js'),
  ko: () => require('@formatjs/intl-relativetimeformat/locale-data/ko.js'),
  lv: () => require('@formatjs/intl-relativetimeformat/locale-data/lv.js'),
  ms: () => require('@formatjs/intl-relativetimeformat/locale-data/ms.js'),
  nl: () => require('@formatjs/intl-relativetimeformat/locale-data/nl.js'),
  no: () => require('@formatjs/intl-relativetimeformat/locale-data/no.js'),
  pl: () => require('@formatjs/intl-relativetimeformat/locale-data/pl.js'),
  'pt-BR': () => require('@formatjs/intl-relativetimeformat/locale-data/pt.js'),
  ro: () => require('@formatjs/intl-relativetimeformat/locale-data/ro.js'),
  ru: () => require('@formatjs/intl-relativetimeformat/locale-data/ru.js'),
  sk: () => require('@formatjs/intl-relativetimeformat/locale-data/sk.js'),
  'sr-Latn': () => require('@formatjs/intl-relativetimeformat/locale-data/sr-Latn.js'),
  sv: () => require('@formatjs/intl-relativetimeformat/locale-data/sv.js'),
  th: () => require('@formatjs/intl-relativetimeformat/locale-data/th.js'),
  tr: () => require('@formatjs/intl-relativetimeformat/locale-data/tr.js'),
  uk: () => require('@formatjs/intl-relativetimeformat/locale-data/uk.js'),
  ur: () => require('@formatjs/intl-relativetimeformat/locale-data/ur.js'),
  vi: () => require('@formatjs/intl-relativetimeformat/locale-data/vi.js'),
  'zh-CN': () => require('@formatjs/intl-relativetimeformat/locale-data/zh.js'),
  'zh-TW': () => require('@formatjs/intl-relativetimeformat/locale-data/zh-Hant.js'),
};

const wordsByTag = new Map<string, Words>();

function wordsOf(tag: string): Words {
  const known = wordsByTag.get(tag);
  if (known) return known;
  loaders[tag]!();
  // Each of these files adds its words to this list.
  const words = globalThis.__FORMATJS_RELATIVETIMEFORMAT_DATA__.at(-1)!.data;
  wordsByTag.set(tag, words);
  return words;
}

/**
 * Hermes has no `Intl.RelativeTimeFormat`, and the polyfill needs `Intl.Locale` and `Intl.PluralRules`,
 * which it lacks as well. The polyfill's words are all we need. Once Hermes has it, the browser's half serves both.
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
  return form.replace('{0}', Math.abs(count).toLocaleString(tag));
}
