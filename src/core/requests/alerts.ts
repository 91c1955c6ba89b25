import { __ } from '@/i18n/runtime';
import { showSystemAlert } from '@/platform/systemAlert';
import { failureText } from '../failureText';

/** Shows an alert with an "Ok" button, and resolves when it is closed. */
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

type ServiceError = { title?: string; detail?: string; status?: string | number };

/** Returns whether a request succeeded. If not, shows the reason in an alert. */
export function response(result: any, error?: unknown): boolean {
  if (Array.isArray(result?.errors) && result.errors.length > 0) {
    for (const { title, detail, status } of result.errors as ServiceError[]) {
      void showMessage(detail && status ? `\n${detail}\n\nCODE ${status}\n` : undefined, title);
    }
    return false;
  }
  const failure = result?.error || error;
  if (failure) void showMessage(failure);
  return !failure;
}
