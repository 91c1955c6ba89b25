import { formatSummaryDates } from './formatSummaryDates';

const created_at = '2026-03-02T12:00:00Z';
const updated_at = '2026-03-05T12:00:00Z';

it.each([
  ['en_US', /^Monday, Mar 2, 2026/],
  ['de_DE', /^Montag, 2\. März 2026/],
  ['an invalid locale', /^Monday, Mar 2, 2026/],
])('formats the dates for %s', (locale, made) => {
  expect(formatSummaryDates({ created_at, updated_at }, locale)[0]).toMatch(made);
});

it('leaves a date unformatted if the other one is missing', () => {
  expect(formatSummaryDates({ created_at }, 'en_US')).toEqual([created_at, undefined]);
});
