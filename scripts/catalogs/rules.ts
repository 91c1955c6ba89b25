import type { MessageCatalog } from '@/i18n/runtime';
import { countedPhrases, keys } from './keys';

type Rules = {
  /** The plural forms that each counted text has. */
  forms: string;
  /** How many texts a partial catalog holds; the others hold all. */
  size?: number;
  /** The texts that stay as they are in English, or how many. */
  unchanged?: string[] | number;
  /** The script in which every sentence is written. */
  script?: RegExp;
  never?: RegExp;
};

const samples = ['riverside', 'rosa@example.com'];
const arabic = /\p{Script=Arabic}/u;
const cyrillic = /\p{Script=Cyrillic}/u;
const han = /\p{Script=Han}/u;
// No-break spaces, characters without width and marks of direction: invisible, so they creep in.
const invisible = /[\u00a0\u200b-\u200f\u202a-\u202f\u2060-\u2069]/;

/** How each catalog is written, for what can be told without reading the language. */
export const catalogRules: Record<string, Rules> = {
  _e: { forms: 'one other', unchanged: [] },
  ar: {
    forms: 'zero one two few many other',
    unchanged: ['GIF', 'Corkel', 'Spotify', 'YouTube', 'CSV', 'PDF', '%{percent}%', samples[1]!],
    script: arabic,
    never: new RegExp(`[,?\u0660-\u0669]|${invisible.source}`),
  },
  bg: {
    forms: 'one other',
    unchanged: [
      ...['GIF', 'OK', 'Corkel', 'Spotify', 'YouTube', 'CSV', 'Excel', 'PDF', '%{percent}%'],
      ...samples,
    ],
    script: cyrillic,
    never: invisible,
  },
  bn: {
    forms: 'one other',
    size: 275,
    unchanged: ['Corkel'],
    script: /\p{Script=Bengali}/u,
    never: /[\u09e6-\u09ef]|[^.]\.$/,
  },
  ca: {
    forms: 'one other',
    unchanged: [
      ...['Avatar', 'GIF', 'Gradients', 'Corkel', 'Corkels', 'Recents', 'Secret', 'Spotify'],
      ...['Web', 'YouTube', 'CSV', 'Colors', 'Emojis', 'Error', 'Excel', 'No', 'PDF', 'Color'],
      ...['URL', 'Manual', '%{percent}%', 'Recents (%{count})', ...samples],
    ],
  },
  cs: { forms: 'one few many other', unchanged: 19, never: invisible },
  cy: {
    forms: 'one two many other',
    unchanged: [
      ...['Camera', 'GIF', 'Hybrid', 'Map', 'Corkel', 'Corkels', 'Spotify', 'YouTube', 'CSV'],
      ...['Emojis', 'Excel', 'PDF', 'URL', '%{percent}%', 'E.g. %{address}', 'E.g %{address}'],
      ...samples,
    ],
  },
  da: { forms: 'one other', unchanged: 28, never: invisible },
  de: { forms: 'one other', unchanged: 32, never: /\.\.\.|"/ },
  el: {
    forms: 'one other',
    unchanged: [
      ...['Avatar', 'Email', 'GIF', 'OK', 'Corkel', 'Spotify', 'YouTube', 'CSV', 'Excel', 'PDF'],
      ...['%{percent}%', ...samples],
    ],
    script: /\p{Script=Greek}/u,
    never: /[?\u037e]/,
  },
  en_GB: { forms: '', size: 140, unchanged: 140 },
  es: { forms: 'one many other', unchanged: 18 },
  et: {
    forms: 'one other',
    unchanged: [
      ...['Auto', 'Avatar', 'Corkel', 'CSV', 'Excel', 'Font', 'OK', 'PDF', 'Spotify', 'URL'],
      ...['Video', 'YouTube', '%{percent}%', ...samples],
    ],
    never: invisible,
  },
  fa: {
    forms: 'one other',
    unchanged: ['CSV', 'GIF', 'PDF', 'Spotify', 'YouTube', ...samples],
    script: arabic,
    // Arabic yeh and kaf look like the Persian ones.
    never: /[,?\u064a\u0643\u0660-\u0669\u06f0-\u06f9]/,
  },
  fi: { forms: 'one other' },
  fr: { forms: 'one many other', never: /(?<![\u00a0?!])[?!:]|\.\.\.|[\u202f\u2019]/ },
  gl_ES: { forms: 'one other', never: /[¿¡]| \.\.\./ },
  he: {
    forms: 'one two other',
    script: /\p{Script=Hebrew}/u,
    never: /[\u200e\u200f\u202a-\u202e\u2066-\u2069]/,
  },
  hi: { forms: 'one other', script: /\p{Script=Devanagari}/u },
  hr: { forms: 'one few other' },
  hu: { forms: 'one other' },
  id: { forms: 'other', never: /\P{ASCII}/u },
  it: { forms: 'one many other', never: /’.*'|'.*’/ },
  ja: {
    forms: 'other',
    script: /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}]/u,
    never: /corkel|[?!…]/,
  },
  ko: { forms: 'other', script: /\p{Script=Hangul}/u, never: /corkel/ },
  lv: { forms: 'zero one other' },
  ms: { forms: 'other', never: /\P{ASCII}/u },
  nl: { forms: 'one other', never: /[^\p{ASCII}ëé]| \.\.\./u },
  no: { forms: 'one other' },
  pl: { forms: 'one few many other' },
  pt_BR: { forms: 'one many other' },
  ro: { forms: 'one few other' },
  ru: { forms: 'one few many other', script: cyrillic },
  sk: { forms: 'one few many other' },
  sr: { forms: 'one few other', never: cyrillic },
  sv: { forms: 'one other' },
  th: { forms: 'other', script: /\p{Script=Thai}/u },
  tl: { forms: 'one other' },
  tr: { forms: 'one other' },
  uk: { forms: 'one few many other', script: cyrillic },
  ur: { forms: 'one other', size: 171, script: arabic },
  vi: { forms: 'other' },
  zh_CN: { forms: 'other', script: han },
  zh_TW: { forms: 'other', script: han },
};

const placeholders = (text: string) => (text.match(/(?<=\{)\w+(?=\})/g) ?? []).sort().join();
const outerBlanks = (text: string) => [/^\s*/, /\s*$/].map((end) => text.match(end)![0]).join('|');
const lineBreaks = (text: string) => text.split('\n').length;

function textFaults(code: string, source: string, text: string): string[] {
  const { script, never } = catalogRules[code]!;
  const isSentence = source.includes(' ') && /[.?!]$/.test(source);
  const checks: [fault: string, found: boolean][] = [
    ['is empty', !text.trim()],
    ['has other placeholders', placeholders(text) !== placeholders(source)],
    [
      'begins or ends with other blanks',
      code !== '_e' && outerBlanks(text) !== outerBlanks(source),
    ],
    ['breaks the line elsewhere', lineBreaks(text) !== lineBreaks(source)],
    ['holds markup', /<\/?\w|&\w+;/.test(text)],
    ['is still English', code !== 'en_GB' && isSentence && text === source],
    ['is in another script', isSentence && script?.test(text) === false],
    ['holds a character that this language does not use', never?.test(text) === true],
  ];
  return checks.filter(([, found]) => found).map(([fault]) => `"${text}" ${fault}`);
}

function entryFaults(code: string, key: string, entry: MessageCatalog[string]): string[] {
  const counted = countedPhrases[keys.indexOf(key) - keys.length + countedPhrases.length];
  if (typeof entry === 'string') {
    return counted ? [`${key} has no plural forms`] : textFaults(code, key, entry);
  }
  const { forms } = catalogRules[code]!;
  if (!counted || Object.keys(entry).join(' ') !== forms) {
    return [`${key} does not have exactly the forms "${forms}"`];
  }
  return Object.values(entry).flatMap((text) => textFaults(code, counted[1], text));
}

/** What is wrong with a catalog, in words for its translator. */
export function catalogFaults(code: string, catalog: MessageCatalog): string[] {
  const { size = keys.length, unchanged } = catalogRules[code]!;
  const entries = Object.entries(catalog);
  const same = entries.filter(([key, entry]) => key === entry).map(([key]) => key);
  const faults = entries.flatMap(([key, entry]) => {
    const number = keys.indexOf(key) + 1;
    if (number === 0) return [`"${key}" is no text of the app`];
    return entryFaults(code, key, entry).map((fault) => `${number}: ${fault}`);
  });

  if (entries.length !== size) {
    const missing = keys.flatMap((key, index) => (key in catalog ? [] : [index + 1]));
    faults.push(`${entries.length} texts instead of ${size}; missing: ${missing.join(' ')}`);
  }
  const isAsAgreed = Array.isArray(unchanged)
    ? [...unchanged].sort().join() === [...same].sort().join()
    : unchanged === undefined || unchanged === same.length;
  if (!isAsAgreed) {
    faults.push(`as in English are ${same.join(', ')}; agreed: ${unchanged}`);
  }
  return faults;
}
