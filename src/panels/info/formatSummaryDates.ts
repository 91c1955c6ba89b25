import type { WallSummary } from '@/api/boards/summary';

const dateOptions = {
  weekday: 'long',
  year: 'numeric',
  month: 'short',
  day: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
} as const;

/**
 * Formats the dates on which the board was created and last changed, and returns them in this order. If one is missing,
 * the other is returned as the service sent it.
 */
export function formatSummaryDates(summary: WallSummary, locale: string): (string | undefined)[] {
  const { created_at: made, updated_at: changed } = summary;
  if (!made || !changed) return [made, changed];
  const format = (language: string) =>
    [made, changed].map((date) => new Date(date).toLocaleString(language, dateOptions));
  try {
    return format(locale.replace('_', '-'));
  } catch {
    return format('en-US'); // the device's date formatter may not support the device's locale
  }
}
