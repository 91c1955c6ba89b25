import { elapsedTime, getTruncatedBuilderName } from './boardTexts';

const minute = 60;
const day = 24 * 60 * minute;

it.each([
  [1, 'one second ago'],
  [59, '59 seconds ago'],
  [89, 'one minute ago'],
  [90, '2 minutes ago'],
  [59.5 * minute, 'one hour ago'],
  [3 * day, '3 days ago'],
  [8 * day, '1 week ago'],
  [364 * day, 'one year ago'],
  [800 * day, '2 years ago'],
])('formats %d seconds as "%s"', (seconds, text) => {
  jest.useFakeTimers({ now: Date.parse('2026-03-04T10:00:00Z') });
  const createdAt = new Date(Date.now() - seconds * 1000).toISOString();
  expect(elapsedTime({ created_at: createdAt })).toBe(text);
});

it.each([
  ['fifteen letters', 'fifteen letters'],
  ['sixteen letters!', 'sixteen letters!...'],
  ['', 'Anonymous'],
])('shows the owner "%s" as "%s"', (name, text) => {
  expect(getTruncatedBuilderName({ builder: { display_name: name } })).toBe(text);
});
