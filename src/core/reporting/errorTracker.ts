import { addBreadcrumb, captureReport } from './crashReports';
import { getDiagnostics } from './diagnostics';

/**
 * Logs an error and reports it to Sentry. Begin the message with the area of the app in square brackets. `extra` is
 * also logged and sent, so never put a token, a password or a key in it.
 */
export function errorTracker(message: string, extra: Record<string, unknown> = {}): void {
  runSafely(() => {
    const line = `[ErrorTracker]${message.startsWith('[') ? '' : ' '}${message}`;
    console.warn(line, extra);
    const tags = getDiagnostics();
    addBreadcrumb(line);
    captureReport(extra, tags);
  });
}

/** `context` is the area of the app where the error occurred. */
export function sendErrorToSentry(error: unknown, context: string): void {
  runSafely(() => captureReport(error, { context, ...getDiagnostics() }));
}

function runSafely(report: () => void) {
  try {
    report();
  } catch (error) {
    console.warn('[ErrorTracker] failed sending to Sentry:', error);
  }
}
