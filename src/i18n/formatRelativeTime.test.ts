/*
 * Tests the two steps of relative times separately: first how a distance from a fixed noon becomes
 * a unit and a count, then how a count becomes words. The second part compares the words with the
 * platform's own formatter in every supported locale.
 */
import { languageTag, supportedLocales } from './locales';
import { formatRelativeTime } from './formatRelativeTime';
import { formatTimeUnits, loadTimeWords } from './formatTimeUnits';

const noon = '2024-03-10T12:00:00Z';

it.each([
  ['2024-03-10T12:00:42Z', 'now'],
  ['2024-03-10T11:59:01Z', 'now'],
  ['2024-03-10T11:58:01Z', '1 minute ago'],
  ['2024-03-10T17:30:00Z', 'in 5 hours'],
  ['2024-03-08T20:00:00Z', '1 day ago'],
  ['2024-02-10T12:00:00Z', '4 weeks ago'],
  ['2023-03-12T12:00:00Z', '11 months ago'],
  ['2021-03-10T12:00:00Z', '3 years ago'],
])('at noon, describes %s as "%s"', (date, text) => {
  // Counts are cut off, not rounded: 8 March at 20:00 is 40 hours before noon, and 40 / 24 gives 1
  // day.
  expect(formatRelativeTime('en', date, 'long', noon)).toBe(text);
});

it('throws for an invalid date', () => {
  expect(() => formatRelativeTime('en', 'yesterday-ish')).toThrow(RangeError);
});

it.each(Object.keys(supportedLocales))(
  'uses the same words as `Intl.RelativeTimeFormat`: %s',
  async (locale) => {
    // Without this, languages other than English would fall back to English words and fail the
    // comparison.
    await loadTimeWords(locale);
    const cases: ['short' | 'long', number, Intl.RelativeTimeFormatUnitSingular][] = [
      ['short', 0, 'second'],
      ['short', -1, 'minute'],
      ['long', -3, 'day'],
      ['long', 2, 'month'],
      ['long', 11, 'year'],
    ];
    expect(cases.map((each) => formatTimeUnits(locale, ...each))).toEqual(
      cases.map(([style, count, unit]) => {
        const numeric = count === 0 ? 'auto' : 'always';
        return new Intl.RelativeTimeFormat(languageTag(locale), { style, numeric }).format(
          count,
          unit,
        );
      }),
    );
  },
);
