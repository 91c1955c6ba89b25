import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isAndroid } from './device';
import type { PageError, PageEvent, PageState, WebViewProps } from './webViewTypes';

type LoadListeners = Pick<WebViewProps, 'onLoadStart' | 'onLoad' | 'onError' | 'onRefusal'>;

/** The load listeners of a web view, named like the props of react-native-webview. */
export type LoadEvents = {
  onLoadStart: (event: PageEvent) => void;
  onLoad: (event: PageEvent) => void;
  onError: (event: PageEvent<PageError>) => void;
  onHttpError: (event: PageEvent<PageState & { statusCode: number; description: string }>) => void;
};

/**
 * How long after a finished load an error can follow, in milliseconds. If a load fails, Android sends both together,
 * but they may arrive in different frames.
 */
const maxErrorDelay = 50;

/**
 * Returns the listeners for a web view's load events, and reports whether each page has loaded or failed. On Android, a
 * finished load doesn't mean that the page has loaded: it may also have failed, been stopped or been replaced by
 * another page. After a failure, the error follows, and then the start of an error page.
 */
export function useLoadEvents({
  onLoadStart,
  onLoad,
  onError,
  onRefusal,
}: LoadListeners): LoadEvents {
  /** The URL of the page that is loading, once its host has responded. */
  const loadingUrl = useRef<string>(undefined);
  /**
   * Which error page is about to load: the service's own, or Android's. The service's own page also reports a finished
   * load, which must be ignored.
   */
  const pendingErrorPage = useRef<'service' | 'system'>(undefined);
  /**
   * The finished load to report, unless an error follows. This is a ref, because several events can arrive before the
   * next render. `lastFinishedLoad` only starts the timer.
   */
  const finishedLoad = useRef<PageEvent>(undefined);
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
      // Android reports a finished load even if the page has failed or been replaced, so compare the URLs. Don't do so
      // on other systems, where a page may have changed its own URL while it was loading.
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
      // This response is for the next page, so report the finished one first.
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
 * Whether a status counts as a failed load. Users should see the page that explains a refusal, but not the error page
 * of an outage.
 */
const hasFailed = (status: number) => status >= 500;
