import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isAndroid } from './device';
import type { PageError, PageEvent, PageState, WebViewProps } from './webViewTypes';

type LoadListeners = Pick<WebViewProps, 'onLoadStart' | 'onLoad' | 'onError' | 'onRefusal'>;

/** What a web view tells of its loads, by the names of react-native-webview. */
export type LoadEvents = {
  onLoadStart: (event: PageEvent) => void;
  onLoad: (event: PageEvent) => void;
  onError: (event: PageEvent<PageError>) => void;
  onHttpError: (event: PageEvent<PageState & { statusCode: number; description: string }>) => void;
};

/** In milliseconds. Both are told in one breath, but can reach the app in two frames. */
const errorFollowsWithin = 50;

/**
 * What became of each page. Android tells of a finished load also where a page has failed, was stopped or gave way to
 * another. The error follows it, and then the beginning of the notice that stands in the place of the page.
 */
export function useLoads({ onLoadStart, onLoad, onError, onRefusal }: LoadListeners): LoadEvents {
  /** The address of the page that is on its way, once the host has answered. */
  const begun = useRef<string>(undefined);
  /** Whose notice Android is about to show. That of the service loads to its end, as a page does. */
  const notice = useRef<'service' | 'system'>(undefined);
  /** Several events can come before the next render, so the state below only sets the clock. */
  const finished = useRef<PageEvent>(undefined);
  const [lastFinished, setLastFinished] = useState<PageEvent>();

  function tellOfPage() {
    const page = finished.current;
    finished.current = undefined;
    if (page) onLoad?.(page);
  }
  const tellInTime = useEffectEvent(tellOfPage);
  useEffect(() => {
    if (!lastFinished) return;
    const timer = setTimeout(() => tellInTime(), errorFollowsWithin);
    return () => clearTimeout(timer);
  }, [lastFinished]);

  return {
    onLoadStart(event) {
      const { url, loading } = event.nativeEvent;
      const isNotice = notice.current === 'service' || (notice.current === 'system' && !loading);
      begun.current = notice.current === 'service' ? undefined : url;
      notice.current = undefined;
      if (isNotice) return;
      tellOfPage();
      onLoadStart?.(event);
    },
    onLoad(event) {
      const { url } = event.nativeEvent;
      // Elsewhere a finished load is one, and the page may have changed its address meanwhile.
      const isPage = begun.current !== undefined && (!isAndroid || begun.current === url);
      if (!isPage) return;
      begun.current = undefined;
      finished.current = event;
      setLastFinished(event);
    },
    onError(event) {
      if (isAndroid) notice.current = 'system';
      finished.current = undefined;
      onError?.(event);
    },
    onHttpError(event) {
      // The host answers for the page that is to take the place of the finished one.
      tellOfPage();
      const { url, statusCode } = event.nativeEvent;
      if (!hasFailed(statusCode)) {
        // An answer without a word is finished before it begins.
        begun.current = url;
        onRefusal?.();
        return;
      }
      begun.current = undefined;
      if (isAndroid) notice.current = 'service';
      onError?.({ nativeEvent: { ...event.nativeEvent, code: statusCode } });
    },
  };
}

/** A page that was refused has something to say, but a service that is down only shows its own trouble. */
const hasFailed = (status: number) => status >= 500;
