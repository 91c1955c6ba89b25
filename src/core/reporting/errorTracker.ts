import { addBreadcrumb, captureReport } from './crashReports';
import { getDiagnostics } from './diagnostics';

/**
 * Reports a failure that matters. The message begins with its area in square brackets; `extra` is
 * logged and sent, so it holds ids and counts, never a token, a password or a key.
 */
export function errorTracker(message: string, extra: Record<string, unknown> = {}): void {
  neverFailing(() => {
    const line = `[ErrorTracker]${message.startsWith('[') ? '' : ' '}${message}`;
    console.warn(line, extra);
    const tags = getDiagnostics();
    addBreadcrumb(line);
    captureReport(extra, tags);
  });
}

/** Reports an error value, or a record that describes a failure, under the name of an area. */
export function sendErrorToSentry(error: unknown, context: string): void {
  neverFailing(() => captureReport(error, { context, ...getDiagnostics() }));
}

function neverFailing(report: () => void) {
  try {
    report();
  } catch (error) {
    console.warn('[ErrorTracker] failed sending to Sentry:', error);
  }
}
