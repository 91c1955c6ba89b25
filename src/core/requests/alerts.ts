import { __ } from '@/i18n/runtime';
import { showSystemAlert } from '@/platform/systemAlert';
import { failureText } from '../failureText';

/** Shows one message with an "Ok", and completes when it is gone. */
export function showMessage(error?: unknown, title?: unknown): Promise<void> {
  console.warn('[Request] alert:', { error, title });
  return new Promise((resolve) =>
    showSystemAlert(
      failureText(title, __('Oops!')),
      failureText(error),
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
      void showMessage(detail && status ? `\n${detail}\n\nCODE ${status}\n` : undefined, title);
    }
    return false;
  }
  const failure = result?.error || error;
  if (failure) void showMessage(failure);
  return !failure;
}
