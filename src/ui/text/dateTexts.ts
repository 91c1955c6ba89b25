import { useLocale } from '@/i18n/IntlProvider';
import { formatRelativeTime } from '@/i18n/formatRelativeTime';
import { useNow } from '@/i18n/useRelativeTime';
import { isAndroid } from '@/platform/device';

/** Returns a relative time such as "5 min. ago", or null if the value isn't a date. */
export function useRelativeDateTime(value: unknown, locale?: string): string | null {
  const { bcp47 } = useLocale();
  const now = useNow();
  return value instanceof Date ? formatRelativeTime(locale ?? bcp47, value, 'short', now) : null;
}

const format: Intl.DateTimeFormatOptions = isAndroid
  ? { year: 'numeric', month: 'short', day: 'numeric', hour: 'numeric', minute: '2-digit' }
  : { dateStyle: 'medium', timeStyle: 'short' };

/** Formats a date with its time in the user's language. Returns any other value unchanged. */
export function useFormattedDateTime<Value>(value: Value, locale?: string) {
  const { bcp47 } = useLocale();
  const text = value instanceof Date ? value.toLocaleString(locale ?? bcp47, format) : value;
  return text as Value extends Date ? string : Value;
}
