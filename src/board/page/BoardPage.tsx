import { useEffect, useRef, useState, type RefObject } from 'react';
import { StyleSheet } from 'react-native';
import { Settings } from '@/core/Settings';
import { useTranslation } from '@/i18n/IntlProvider';
import { useCorkelContext } from '@/surface/corkel/CorkelContext';
import { clearExpandedPost } from '@/surface/corkel/corkelStore';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { View } from '@/ui/primitives';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { getColor } from '@/ui/theme/palette';
import { isForeignPage } from '@/ui/webView/pageSource';
import { WebViewAndroid } from '@/ui/webView/WebViewAndroid';
import { PageNotice } from './PageNotice';

type BoardPageProps = {
  view: RefObject<WebViewAndroid | null>;
  url: string;
  token: string | null;
  injectedHeaders: Record<string, string>;
  /** "dark" or "light", depending on the background behind the page. */
  luminanceName?: string;
  /** Increase this number to reload the page. */
  reloadCount: number;
  onMessage: (message: any) => void;
  /** Called when the service returns an error page instead of opening the board's page. */
  onRefusal: () => void;
  onRetry: () => void;
};

/** In milliseconds. Pages load slowly when a whole class opens a board at the same time. */
const loadTimeout = 60_000;
/** In milliseconds. A page that has loaded sends its first message much sooner than this. */
const messageTimeout = 10_000;
/** In milliseconds. If the page crashes twice within this time, it would probably crash after each reload. */
const crashInterval = 120_000;

/** A board's web page. Offers to try again if the page fails to load, sends no message or crashes repeatedly. */
export function BoardPage({ reloadCount, ...props }: BoardPageProps) {
  const { __ } = useTranslation();
  const { dispatch } = useCorkelContext();
  const lastCrashTime = useRef(-Infinity);
  /** The `reloadCount` for which the page isn't loaded again until the user asks for it. */
  const [pausedCount, setPausedCount] = useState<number>();

  function handleProcessGone(wasInBackground: boolean) {
    // Call this even if the page won't load again yet. Until it does, the app then queues published posts instead of
    // losing them.
    props.onRetry();
    if (wasInBackground) return;
    const now = Date.now();
    // The board may be too large for the device's memory, so ask before loading it again.
    if (now - lastCrashTime.current < crashInterval) {
      setPausedCount(reloadCount + 1);
      // Without the page, an open post wouldn't show new comments. Its attachment may also be what causes the crashes.
      dispatch(clearExpandedPost());
    }
    lastCrashTime.current = now;
  }

  if (pausedCount === reloadCount) {
    return <LoadFailure reason={__('Something went wrong.')} onTryAgain={props.onRetry} />;
  }
  // Create a new web view for each load, because reloading the old one wouldn't send the token.
  return <PageLoad {...props} key={reloadCount} onProcessGone={handleProcessGone} />;
}

type PageLoadProps = Omit<BoardPageProps, 'reloadCount'> & {
  onProcessGone: (wasInBackground: boolean) => void;
};

function PageLoad({ view, url, luminanceName, onMessage, onRetry, ...props }: PageLoadProps) {
  const [status, setStatus] = useState<'loading' | 'ready' | 'silent' | 'failed'>('loading');
  const [hasLoaded, setHasLoaded] = useState(false);
  // An open page can reload itself, but without the user's token. If that fails, the app loads the page again.
  const isOpen = status === 'ready';
  // This counts as a crash, so that the app asks the second time. Otherwise, a page that always reloads itself would never
  // stop.
  const reopen = () => props.onProcessGone(false);

  useEffect(() => {
    if (status !== 'loading') return;
    const timer = setTimeout(() => setStatus('silent'), hasLoaded ? messageTimeout : loadTimeout);
    return () => clearTimeout(timer);
  }, [status, hasLoaded]);

  return (
    <View className="flex-1">
      <WebViewAndroid
        {...props}
        ref={view}
        uri={url}
        customUserAgent={Settings.USER_AGENT}
        backgroundColor="transparent"
        overrideUrlLoading
        geolocationEnabled
        accessibilityLabel="corkel.webview"
        onMessage={({ data, url: senderUrl }) => {
          setStatus('ready');
          // Ignore messages from other sites. Posts can embed frames from any site, and their messages also arrive
          // here.
          if (!isForeignPage(senderUrl)) onMessage(data);
        }}
        onLoad={() => setHasLoaded(true)}
        onRefusal={isOpen ? reopen : props.onRefusal}
        onError={({ nativeEvent: { code } }) => {
          if (!isOpen) setStatus('failed');
          // A negative code means that the connection has failed. Don't ask then, because a new load that fails, too, is
          // repeated when the device is back online.
          else if (code < 0) onRetry();
          else reopen();
        }}
        renderError={() => <LoadFailure onTryAgain={onRetry} />}
      />
      {status === 'loading' && <PageSpinner luminanceName={luminanceName} />}
      {status === 'silent' && <SilentPage onRetry={onRetry} />}
    </View>
  );
}

export function PageSpinner({ luminanceName }: { luminanceName?: string }) {
  const { __ } = useTranslation();
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill} className="items-center p-12">
      <LoadingSpinner
        accessibilityLabel={__('Loading')}
        color={getColor(luminanceName === 'dark' ? 'white' : 'black')}
        style={{ width: 32 }}
      />
    </View>
  );
}

function SilentPage({ onRetry }: { onRetry: () => void }) {
  const { __ } = useTranslation();
  return (
    <PageNotice
      text={__('Please check your internet connection and try again')}
      button={{ title: __('Try again'), onPress: onRetry }}
    />
  );
}
