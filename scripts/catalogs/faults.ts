/*
 * Compares translations with the English texts and with the rules of their language, and returns
 * messages; an empty list means that nothing was found. A single entry is checked for its plural
 * forms first, then text by text. A whole catalog goes through the same checks, followed by counts
 * and comparisons across its texts. The language code must have an entry in `catalogRules`, or
 * reading its rules throws.
 */
import type { MessageCatalog } from '@/i18n/runtime';
import { commonKeys, englishOf, isPlainKey, keys } from './keys';
import { catalogRules } from './rules';

/**
 * The percent sign is optional, so "{num}" counts as the same placeholder as "%{num}".
 */
const placeholder = /%?\{(\w+)\}/g;
/**
 * Sorted because a translation may reorder placeholders; a repeated one counts each time.
 */
const placeholders = (text: string) =>
  [...text.matchAll(placeholder)]
    .map(([, name]) => name)
    .sort()
    .join();
/**
 * Keeps both ends apart: "Note: " gives "| ", but "Not:" gives "|".
 */
const outerBlanks = (text: string) => [/^\s*/, /\s*$/].map((end) => text.match(end)![0]).join('|');
const lineBreaks = (text: string) => text.split('\n').length;

function textFaults(code: string, source: string, text: string): string[] {
  const { script, never, dots, texts: forms = {} } = catalogRules[code]!;
  // Single words and names may equal the English text, so only sentences are checked for that and
  // for their script.
  const isSentence = source.includes(' ') && /[.?!]$/.test(source);
  // Without the placeholders, any brace left over is a broken one, and Latin placeholder names
  // can't affect the script checks.
  const words = text.replace(placeholder, '');
  // A pattern for this very text takes precedence over the language's general rule for dots.
  const form = forms[source] ?? (source.endsWith('...') ? dots : undefined);
  // A rule that the language doesn't define gives undefined, which equals neither true nor false,
  // so it reports nothing.
  const checks: [fault: string, found: boolean][] = [
    ['is empty', !text.trim()],
    [
      'has different placeholders from the English text',
      placeholders(text) !== placeholders(source),
    ],
    ['has a broken placeholder', /[{}]/.test(words) || /％|% +\{/.test(text)],
    [
      'begins or ends with different spaces from the English text',
      code !== '_e' && outerBlanks(text) !== outerBlanks(source),
    ],
    [
      'has a different number of lines from the English text',
      lineBreaks(text) !== lineBreaks(source),
    ],
    ['contains a tab', text.includes('\t')],
    ['contains markup', /<\/?\w|&\w+;/.test(text)],
    ['is still English', code !== 'en_GB' && isSentence && text === source],
    ['is not in the script of this language', isSentence && script?.test(words) === false],
    ['contains a character that this language does not use', never?.test(words) === true],
    [`does not match ${form}`, form?.test(text) === false],
  ];
  return checks.filter(([, found]) => found).map(([fault]) => `"${text}" ${fault}`);
}

/** Returns the faults in the translation of one text, as messages for the translator. */
export function entryFaults(code: string, key: string, entry: MessageCatalog[string]): string[] {
  const number = keys.indexOf(key) + 1;
  if (number === 0) return [`"${key}" is not a text of the app`];
  return formFaults(code, key, entry).map((fault) => `${number}: ${fault}`);
}

function formFaults(code: string, key: string, entry: MessageCatalog[string]): string[] {
  if (typeof entry === 'string') {
    return isPlainKey(key) ? textFaults(code, englishOf(key), entry) : ['has no plural forms'];
  }
  const { forms } = catalogRules[code]!;
  // The order counts too: for "one other", both { other } and { other, one } are rejected.
  if (isPlainKey(key) || Object.keys(entry).join(' ') !== forms) {
    return [`does not have exactly the forms "${forms}"`];
  }
  return Object.values(entry).flatMap((text) => textFaults(code, englishOf(key), text));
}

/** Returns the numbers of the missing texts, such as "3-8 12". */
export function missingTextNumbers(catalog: MessageCatalog, wanted = keys): string {
  // Numbers are positions in `keys`, and `wanted` must follow that order. If 3, 4 and 6 are
  // missing, 4 extends [3, 3] to [3, 4] and 6 starts a new range: "3-4 6".
  const ranges: [first: number, last: number][] = [];
  for (const key of wanted.filter((one) => !(one in catalog))) {
    const number = keys.indexOf(key) + 1;
    const latest = ranges.at(-1);
    if (latest?.[1] === number - 1) latest[1] = number;
    else ranges.push([number, number]);
  }
  return ranges.map(([first, last]) => (first === last ? first : `${first}-${last}`)).join(' ');
}

const textsOf = (entry: MessageCatalog[string]) =>
  typeof entry === 'string' ? [entry] : Object.values(entry);

const isSameSet = (some: string[], others: string[]) =>
  [...some].sort().join() === [...others].sort().join();

export function catalogFaults(code: string, catalog: MessageCatalog): string[] {
  const { size = commonKeys.length, unchanged, kept = [], only = [] } = catalogRules[code]!;
  const faults = Object.entries(catalog).flatMap(([key, entry]) => entryFaults(code, key, entry));

  const common = commonKeys.filter((key) => key in catalog);
  if (common.length !== size) {
    // A partial catalog lacks texts on purpose, so only a complete one lists them.
    const missing =
      size === commonKeys.length ? `; missing: ${missingTextNumbers(catalog, commonKeys)}` : '';
    faults.push(`${common.length} texts instead of ${size}${missing}`);
  }

  // Plural entries are objects and therefore never count as the same.
  const same = common.filter((key) => catalog[key] === key);
  const isSameAsExpected = Array.isArray(unchanged)
    ? isSameSet(unchanged, same)
    : unchanged === undefined || unchanged === same.length;
  if (!isSameAsExpected) {
    faults.push(
      `${same.length} are the same as in English: ${same.join(', ')}; expected: ${unchanged}`,
    );
  }
  // Also reports a kept text that the catalog lacks.
  const translated = kept.filter((key) => !same.includes(key));
  if (translated.length > 0)
    faults.push(`these must stay the same as in English: ${translated.join(', ')}`);

  for (const [character, expectedTexts] of only) {
    // A key counts once, however many of its plural forms match. The patterns must not have the g
    // flag, because `test` would then continue from its last position.
    const found = common.filter((key) =>
      textsOf(catalog[key]!).some((text) => character.test(text)),
    );
    const isExpected = Array.isArray(expectedTexts)
      ? isSameSet(expectedTexts, found)
      : expectedTexts === found.length;
    if (!isExpected)
      faults.push(`${character} occurs in: ${found.join(', ')}; expected: ${expectedTexts}`);
  }
  return faults;
}
