/*
 * Checks `relativeTime` against a fixed noon, so the results don't depend on the clock, and then
 * checks the wording of `formatRelativeTime` against `Intl.RelativeTimeFormat` in each supported
 * locale.
 */
import { languageTag, supportedLocales } from './locales';
import { relativeTime } from './relativeTime';
import { formatRelativeTime, loadTimeWords } from './relativeTimeFormat';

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
])('%s is %s at noon', (date, text) => {
  // The month row shows the limit between units: 10 February is 29 days earlier, less than 365 /
  // 12 days, so it counts as 29 / 7, cut off to 4 weeks.
  expect(relativeTime('en', date, 'long', noon)).toBe(text);
});

it('fails for a date that it cannot read', () => {
  expect(() => relativeTime('en', 'yesterday-ish')).toThrow(RangeError);
});

it.each(Object.keys(supportedLocales))('says it in %s as the language does', async (locale) => {
  await loadTimeWords(locale);
  const cases: ['short' | 'long', number, Intl.RelativeTimeFormatUnitSingular][] = [
    ['short', 0, 'second'],
    ['short', -1, 'minute'],
    ['long', -3, 'day'],
    ['long', 2, 'month'],
    ['long', 11, 'year'],
  ];
  expect(cases.map((each) => formatRelativeTime(locale, ...each))).toEqual(
    cases.map(([style, count, unit]) => {
      // "auto" gives the word for "now" at 0, while "always" keeps the number for other counts, as
      // in "3 days ago".
      const numeric = count === 0 ? 'auto' : 'always';
      return new Intl.RelativeTimeFormat(languageTag(locale), { style, numeric }).format(
        count,
        unit,
      );
    }),
  );
});
