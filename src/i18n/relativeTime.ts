/*
 * Turns the distance between two moments into a whole count of the largest unit that fits, and
 * leaves the wording to `formatRelativeTime`. Past dates give negative counts.
 */
import { formatRelativeTime } from './relativeTimeFormat';

export type RelativeTimeStyle = 'short' | 'long';

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

/**
 * Keep the longest unit first, because the search takes the first that fits.
 */
const units = [
  ['year', 365 * day],
  ['month', (365 / 12) * day],
  ['week', 7 * day],
  ['day', day],
  ['hour', hour],
  ['minute', minute],
] as const;

/** "5 min. ago", "in 2 days", and "now" within a minute. Throws for a date that cannot be read. */
export function relativeTime(
  locale: string,
  date: Date | string,
  style: RelativeTimeStyle = 'short',
  reference: string | number = Date.now(),
): string {
  const distance = new Date(date).getTime() - new Date(reference).getTime();
  if (Number.isNaN(distance)) throw new RangeError('Invalid date');

  // Under a minute no unit fits, so `length` is undefined and the count becomes 0 seconds.
  const [unit, length] = units.find(([, length]) => Math.abs(distance) >= length) ?? ['second'];
  return formatRelativeTime(locale, style, length ? Math.trunc(distance / length) : 0, unit);
}
