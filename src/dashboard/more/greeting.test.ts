/*
 * Checks which greeting wins when several could apply, and how the random number selects one on
 * ordinary days. Dates with a time but no zone are read as local time, like the getters in
 * `getGreeting`, so the results don't depend on the machine's time zone.
 */
import { getGreeting } from './greeting';

/**
 * The default of 0.2 is below 0.5, so on ordinary days the greeting is the one for the weekday.
 */
const greet = (now: string, memberSince: string, chance = 0.2) =>
  getGreeting({ now: new Date(now), chance }, new Date(memberSince));

// Several rows overlap on purpose. Teachers' day is tested at 03:00 on a sign-up anniversary, so
// it must beat both other greetings. The empty sign-up date is invalid, which makes each
// comparison with it false.
it.each([
  ['on the first day, even at night', '2024-03-11T03:00', '2024-03-10T20:00', 'Welcome to Corkel!'],
  [
    "on teachers' day",
    '2024-10-05T03:00',
    '2021-10-05T09:00',
    "Happy international teachers' day!",
  ],
  ['late at night', '2024-03-11T04:59', '2021-01-01', 'Burning the midnight oil, huh?'],
  ['early in the morning', '2024-03-11T05:00', '2021-01-01', "Someone's up early!"],
  ['on a usual Monday', '2024-03-11T07:00', '2021-01-01', 'Happy Monday!'],
  ['even if their sign-up date is unknown', '2024-03-11T07:00', '', 'Happy Monday!'],
])('greets the user %s', (_, now, memberSince, greeting) => {
  expect(greet(now, memberSince)).toEqual([greeting]);
});

// Also at 03:00, so the anniversary must come before the night greeting.
it('congratulates the user on the anniversary of their sign-up', () => {
  const anniversary = ['Happy %{num} year anniversary on corkel!', { num: '3' }];
  expect(greet('2024-03-12T03:00', '2021-03-12T12:00')).toEqual(anniversary);
});

// With seven remarks, the numbers give the indexes 0, 2 and 6. The last one, just below 1, checks
// that the index stays within the list.
it('picks different remarks for different random numbers', () => {
  const remarks = [0.5, 0.7, 0.9999999].map(
    (chance) => greet('2024-03-11T09:00', '2021-01-01', chance)[0],
  );
  expect(new Set(remarks).size).toBe(3);
  expect(remarks.every(Boolean)).toBe(true);
});
