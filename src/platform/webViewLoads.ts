import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isAndroid } from './device';
import type { PageError, PageEvent, PageState, WebViewProps } from './webViewTypes';

type LoadListeners = Pick<WebViewProps, 'onLoadStart' | 'onLoad' | 'onError' | 'onRefusal'>;

/** These names match the props of react-native-webview. */
export type LoadEvents = {
  onLoadStart: (event: PageEvent) => void;
  onLoad: (event: PageEvent) => void;
  onError: (event: PageEvent<PageError>) => void;
  onHttpError: (event: PageEvent<PageState & { statusCode: number; description: string }>) => void;
};

/**
 * In milliseconds. If a load fails, Android first reports it as finished, and the error may follow in a later frame.
 */
const maxErrorDelay = 50;

/**
 * Returns listeners that report whether each page has loaded or failed. Android reports a load as finished even if it
 * has failed or been interrupted. After a failure, it then reports the error and the start of an error page.
 */
export function useLoadEvents({
  onLoadStart,
  onLoad,
  onError,
  onRefusal,
}: LoadListeners): LoadEvents {
  const loadingUrl = useRef<string>(undefined);
  /** Which error page is about to load: the service's own, or Android's. Its load events must be ignored. */
  const pendingErrorPage = useRef<'service' | 'system'>(undefined);
  /**
   * The finished load to report unless an error follows. Stored in a ref, because several events can arrive before the
   * next render.
   */
  const finishedLoad = useRef<PageEvent>(undefined);
  // Only used to start the timer below when a page has finished loading.
  const [lastFinishedLoad, setLastFinishedLoad] = useState<PageEvent>();

  function reportLoad() {
    const page = finishedLoad.current;
    finishedLoad.current = undefined;
    if (page) onLoad?.(page);
  }
  const reportLatestLoad = useEffectEvent(reportLoad);
  useEffect(() => {
    if (!lastFinishedLoad) return;
    const timer = setTimeout(() => reportLatestLoad(), maxErrorDelay);
    return () => clearTimeout(timer);
  }, [lastFinishedLoad]);

  return {
    onLoadStart(event) {
      const { url, loading } = event.nativeEvent;
      const isErrorPage =
        pendingErrorPage.current === 'service' ||
        (pendingErrorPage.current === 'system' && !loading);
      loadingUrl.current = pendingErrorPage.current === 'service' ? undefined : url;
      pendingErrorPage.current = undefined;
      if (isErrorPage) return;
      reportLoad();
      onLoadStart?.(event);
    },
    onLoad(event) {
      const { url } = event.nativeEvent;
      // Android also reports a finished load for pages that have failed or been replaced, so compare the URLs. Don't
      // compare them on other systems, where a page may have changed its own URL while loading.
      const isPage = loadingUrl.current !== undefined && (!isAndroid || loadingUrl.current === url);
      if (!isPage) return;
      loadingUrl.current = undefined;
      finishedLoad.current = event;
      setLastFinishedLoad(event);
    },
    onError(event) {
      if (isAndroid) pendingErrorPage.current = 'system';
      finishedLoad.current = undefined;
      onError?.(event);
    },
    onHttpError(event) {
      // This response belongs to the next page. If the previous page's load hasn't been reported yet, report it first.
      reportLoad();
      const { url, statusCode } = event.nativeEvent;
      if (!hasFailed(statusCode)) {
        // Set the URL now: for an empty response, Android reports the end of the load before its start.
        loadingUrl.current = url;
        onRefusal?.();
        return;
      }
      loadingUrl.current = undefined;
      if (isAndroid) pendingErrorPage.current = 'service';
      onError?.({ nativeEvent: { ...event.nativeEvent, code: statusCode } });
    },
  };
}

/**
 * Only server errors count as failures. If a request is refused, the user should see the page that explains the reason.
 */
const hasFailed = (status: number) => status >= 500;
