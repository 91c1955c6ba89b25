type Handler = (error: unknown, isFatal?: boolean) => void;

type Engine = {
  ErrorUtils?: { getGlobalHandler: () => Handler; setGlobalHandler: (handler: Handler) => void };
  HermesInternal?: {
    enablePromiseRejectionTracker?: (options: {
      allRejections: boolean;
      onUnhandled: (id: number, error: unknown) => void;
    }) => void;
  };
};

/**
 * Reports every uncaught error until the returned function is called. After a fatal error, the system closes the app
 * once `report` has settled.
 */
export function onUncaughtError(report: (error: unknown) => Promise<void>): () => void {
  const { ErrorUtils, HermesInternal } = globalThis as Engine;
  let isListening = true;
  const listen = async (error: unknown) => {
    if (isListening) await report(error);
  };

  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, error) => void listen(error),
  });
  const previous = ErrorUtils?.getGlobalHandler();
  ErrorUtils?.setGlobalHandler((error, isFatal) => {
    void listen(error).finally(() => previous?.(error, isFatal));
  });
  return () => {
    isListening = false;
  };
}
