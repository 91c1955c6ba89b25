/** Hands over every error that nobody caught, until the returned function is called. */
export function onUncaughtError(report: (error: unknown) => Promise<void>): () => void {
  const hearError = (event: ErrorEvent) => void report(event.error ?? event.message);
  const hearRejection = (event: PromiseRejectionEvent) => void report(event.reason);
  window.addEventListener('error', hearError);
  window.addEventListener('unhandledrejection', hearRejection);
  return () => {
    window.removeEventListener('error', hearError);
    window.removeEventListener('unhandledrejection', hearRejection);
  };
}
