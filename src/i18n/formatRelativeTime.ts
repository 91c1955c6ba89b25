import { formatTimeUnits } from './formatTimeUnits';

export type RelativeTimeStyle = 'short' | 'long';

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

const units = [
  ['year', 365 * day],
  ['month', (365 / 12) * day],
  ['week', 7 * day],
  ['day', day],
  ['hour', hour],
  ['minute', minute],
] as const;

/** Returns a text such as "5 min. ago" or "in 2 days", or "now" for less than a minute. Throws for an invalid date. */
export function formatRelativeTime(
  locale: string,
  date: Date | string,
  style: RelativeTimeStyle = 'short',
  reference: string | number = Date.now(),
): string {
  const distance = new Date(date).getTime() - new Date(reference).getTime();
  if (Number.isNaN(distance)) throw new RangeError('Invalid date');

  const [unit, length] = units.find(([, length]) => Math.abs(distance) >= length) ?? ['second'];
  return formatTimeUnits(locale, style, length ? Math.trunc(distance / length) : 0, unit);
}
