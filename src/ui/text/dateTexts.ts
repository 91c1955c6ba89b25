import { useMemo } from 'react';
import { useLocale } from '@/i18n/IntlProvider';
import { relativeTime } from '@/i18n/relativeTime';
import { isAndroid } from '@/platform/device';

/** "5 min. ago" for a date, as of the moment it is first shown, and null for anything else. */
export function useRelativeDateTime(value: unknown, locale?: string): string | null {
  const { bcp47 } = useLocale();
  const language = locale ?? bcp47;
  return useMemo(
    () => (value instanceof Date ? relativeTime(language, value) : null),
    [value, language],
  );
}

const format: Intl.DateTimeFormatOptions = isAndroid
  ? { year: 'numeric', month: 'short', day: 'numeric', hour: 'numeric', minute: '2-digit' }
  : { dateStyle: 'medium', timeStyle: 'short' };

/** A date and its time in the reader's language. Anything else comes back as it is. */
export function useFormattedDateTime<Value>(value: Value, locale?: string) {
  const { bcp47 } = useLocale();
  const language = locale ?? bcp47;
  return useMemo(
    () =>
      (value instanceof Date ? value.toLocaleString(language, format) : value) as Value extends Date
        ? string
        : Value,
    [value, language],
  );
}
