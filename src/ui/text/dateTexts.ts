import { useLocale } from '@/i18n/IntlProvider';
import { relativeTime } from '@/i18n/relativeTime';
import { useNow } from '@/i18n/useRelativeTime';
import { isAndroid } from '@/platform/device';

/** "5 min. ago" for a date, and null for anything else. */
export function useRelativeDateTime(value: unknown, locale?: string): string | null {
  const { bcp47 } = useLocale();
  const now = useNow();
  return value instanceof Date ? relativeTime(locale ?? bcp47, value, 'short', now) : null;
}

const format: Intl.DateTimeFormatOptions = isAndroid
  ? { year: 'numeric', month: 'short', day: 'numeric', hour: 'numeric', minute: '2-digit' }
  : { dateStyle: 'medium', timeStyle: 'short' };

/** A date and its time in the reader's language. Anything else comes back as it is. */
export function useFormattedDateTime<Value>(value: Value, locale?: string) {
  const { bcp47 } = useLocale();
  const text = value instanceof Date ? value.toLocaleString(locale ?? bcp47, format) : value;
  return text as Value extends Date ? string : Value;
}
