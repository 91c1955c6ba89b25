/*
 * Tests filling placeholders, looking up translations with and without a context, and choosing
 * plural forms. One set of small catalogs serves all tests, and each test selects its language
 * through the module's shared current locale. Most catalogs have gaps, to show when the English
 * text takes over.
 */
import { __, addTranslations, interpolate, n__, np__, p__, setLocale } from './runtime';

const posts = ['%{count} post', '%{count} posts'] as const;
/**
 * Must match what `pluralKey` builds from the two texts in `posts`, character for character, or
 * the lookups find nothing.
 */
const postsKey = '{COUNT, plural, one {%{count} post} other {%{count} posts}}';

beforeAll(() =>
  addTranslations({
    en: { Add: 'never read' },
    de: {
      Add: 'Hinzufügen',
      Edit: '',
      'Hi, %{name}': 'Hallo {name}',
      'map|Scale': 'Maßstab',
      [`board|${postsKey}`]: { one: 'ein Beitrag', other: '%{count} Beiträge' },
    },
    cy: { [postsKey]: { one: '%{count} un', two: '%{count} dau', many: '%{count} llawer' } },
    ar: { [postsKey]: { zero: '0', one: '1', two: '2', few: 'few', many: 'many', other: 'other' } },
    ru: { [postsKey]: { one: 'one', few: 'few', many: 'many', other: 'other' } },
    tl: { [postsKey]: { one: 'one', other: 'other' } },
    pt_BR: { [postsKey]: { one: 'one', many: 'many', other: 'other' } },
  }),
);
// The current locale is module state, so it would otherwise carry over into the next test.
afterEach(() => setLocale('en'));

it.each([
  ['%{percent}%', { percent: 40 }, '40%'],
  ['Service not found. %{url}', undefined, 'Service not found. %{url}'],
  ['Service not found. %{url}', { url: null }, 'Service not found. %{url}'],
  ['{a} and %{b}', { a: '%{b}', b: 0 }, '%{b} and 0'],
  ['100 %{\n}', { '\n': 'x' }, '100 %{\n}'],
])('fills the placeholders in %j with %j', (text, values, filled) => {
  // Values are inserted in a single pass, so the "%{b}" that comes from `a` isn't filled in again.
  // A value of 0 counts as a value, but null leaves the placeholder in place.
  expect(interpolate(text, values)).toBe(filled);
});

it.each([
  ['en', 'Add', 'Add'],
  ['de', 'Add', 'Hinzufügen'],
  ['de-AT', 'Hi, %{name}', 'Hallo Ada'],
  ['de', 'Edit', 'Edit'],
  ['de', 'Missing for %{name}', 'Missing for Ada'],
  ['de', 'constructor', 'constructor'],
  ['fr', 'Add', 'Add'],
])('in %s, translates "%s" to "%s"', (locale, phrase, shown) => {
  setLocale(locale);
  // An empty translation, as for "Edit", counts as missing.
  expect(__(phrase, { name: 'Ada' })).toBe(shown);
});

it('uses a translation only in its own context', () => {
  setLocale('de');
  expect([p__('map', 'Scale'), p__('fish', 'Scale')]).toEqual(['Maßstab', 'Scale']);
  expect(np__('board', ...posts, 2, { count: 2 })).toBe('2 Beiträge');
  // Without the "board|" prefix the key isn't in the German catalog, so the English plural is
  // used.
  expect(n__(...posts, 2, { count: 2 })).toBe('2 posts');
});

it.each([
  ['en', [0, 1, 2], ['0 posts', '1 post', '2 posts']],
  // Welsh also has plural forms for 0 and 3. This catalog doesn't contain them, so the English text is used.
  ['cy', [0, 1, 3, 6], ['0 posts', '1 un', '3 posts', '6 llawer']],
  ['ar', [0, 1, 2, 10, 99, 100, 103], ['0', '1', '2', 'few', 'many', 'other', 'few']],
  ['ru', [1, 21, 22, 11], ['one', 'one', 'few', 'many']],
  ['tl', [0, 4], ['one', 'other']],
  ['pt_BR', [0, 2, 1_000_000], ['one', 'other', 'many']],
])('in %s, uses the right plural forms for the counts %j: %j', (locale, counts, shown) => {
  setLocale(locale);
  // The forms follow each language's rules and not the size of the number: in Russian, 21 takes
  // "one" like 1, but 11 takes "many".
  expect(counts.map((count) => n__(...posts, count, { count }))).toEqual(shown);
});
