export function onUncaughtError(report: (error: unknown) => Promise<void>): () => void {
  const handleError = (event: ErrorEvent) => void report(event.error ?? event.message);
  const handleRejection = (event: PromiseRejectionEvent) => void report(event.reason);
  window.addEventListener('error', handleError);
  window.addEventListener('unhandledrejection', handleRejection);
  return () => {
    window.removeEventListener('error', handleError);
    window.removeEventListener('unhandledrejection', handleRejection);
  };
}
