import { __ } from '@/i18n/runtime';
import { showSystemAlert } from '@/platform/systemAlert';

/**
 * The text of any failure: texts and errors reach the older screens, and replies with an `error`,
 * which can be a record again. The system's alert takes texts alone.
 */
export function extractString(value: unknown, fallback: string): string {
  if (typeof value === 'string') return value;
  const { message, error } = (value ?? {}) as { message?: unknown; error?: unknown };
  const reason = message || error;
  return reason ? extractString(reason, fallback) : fallback;
}

/** Shows one message with an "Ok", and completes when it is gone. */
export function alert(error?: unknown, title?: unknown): Promise<void> {
  console.warn('[Request] alert:', { error, title });
  return new Promise((resolve) =>
    showSystemAlert(
      extractString(title, __('Oops!')),
      extractString(error, __('Something went wrong. Please try again.')),
      [{ text: __('Ok'), onPress: resolve }],
      { onDismiss: resolve },
    ),
  );
}

type Refusal = { title?: string; detail?: string; status?: string | number };

/** Whether a request went well. If not, the person is told why. */
export function response(result: any, error?: unknown): boolean {
  if (Array.isArray(result?.errors) && result.errors.length > 0) {
    for (const { title, detail, status } of result.errors as Refusal[]) {
      void alert(detail && status ? `\n${detail}\n\nCODE ${status}\n` : undefined, title);
    }
    return false;
  }
  const failure = result?.error || error;
  if (failure) void alert(failure);
  return !failure;
}
