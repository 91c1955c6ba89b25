import type { WallSummary } from '@/api/boards/summary';

const parts = {
  weekday: 'long',
  year: 'numeric',
  month: 'short',
  day: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
} as const;

/** When the board was made and changed, as people write it there. A date without the other stays as it came. */
export function summaryDates(summary: WallSummary, locale: string): (string | undefined)[] {
  const { created_at: made, updated_at: changed } = summary;
  if (!made || !changed) return [made, changed];
  const write = (language: string) =>
    [made, changed].map((date) => new Date(date).toLocaleString(language, parts));
  try {
    return write(locale.replace('_', '-'));
  } catch {
    return write('en-US'); // a device can have a locale that its date formatter does not know
  }
}
