import { supportedLocales } from './locales';
import { relativeTime } from './relativeTime';
// The linter takes the two halves for one file.
/* eslint-disable import/no-duplicates */
import { formatRelativeTime as formatOnDevice } from './relativeTimeFormat';
import { formatRelativeTime as formatInBrowser } from './relativeTimeFormat.web';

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
  expect(relativeTime('en', date, 'long', noon)).toBe(text);
});

it('fails for a date that it cannot read', () => {
  expect(() => relativeTime('en', 'yesterday-ish')).toThrow(RangeError);
});

it.each(Object.keys(supportedLocales))('a device says it in %s as a browser does', (locale) => {
  const cases: Parameters<typeof formatOnDevice>[] = [
    [locale, 'short', 0, 'second'],
    [locale, 'short', -1, 'minute'],
    [locale, 'long', -3, 'day'],
    [locale, 'long', 2, 'month'],
    [locale, 'long', 11, 'year'],
  ];
  expect(cases.map((each) => formatOnDevice(...each))).toEqual(
    cases.map((each) => formatInBrowser(...each)),
  );
});
