import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { openUrl } from '@/links/openUrl';
import { WebView } from '@/platform/webView';
import type { WebViewHandle } from '@/platform/webViewTypes';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { View } from '@/ui/primitives';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { getColor } from '@/ui/theme/palette';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useTheme } from '@/ui/theme/useTheme';
import {
  clearSearchScript,
  feedScript,
  isYouTubeLink,
  getColorSchemeScript,
  parseIsSearchOpen,
  showSearchScript,
} from './feedPage';
import { useBeamerFeed } from './useBeamerFeed';

export type WhatsNewHandle = { showSearch: () => void; hideSearch: () => void };

type WhatsNewScreenContentProps = {
  ref?: Ref<WhatsNewHandle>;
  /** Called when the search opens or closes, even if the user does that on the page itself. */
  onUpdateSearchActive: (isSearchActive: boolean) => void;
};

export function WhatsNewScreenContent({ ref, onUpdateSearchActive }: WhatsNewScreenContentProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const isDark = useTheme() === 'dark';
  const { beamerFeed, refetchBeamerFeed, isError } = useBeamerFeed();
  const page = useRef<WebViewHandle>(null);
  const [status, setStatus] = useState<'loading' | 'shown' | 'failed'>('loading');

  useImperativeHandle(ref, () => ({
    showSearch: () => page.current?.injectJavaScript(showSearchScript),
    hideSearch: () => page.current?.injectJavaScript(clearSearchScript),
  }));
  useEffect(() => page.current?.injectJavaScript(getColorSchemeScript(isDark)), [isDark]);
  if (!beamerFeed) return isError ? <LoadFailure onTryAgain={refetchBeamerFeed} /> : null;

  const { url: feedUrl } = beamerFeed;

  function tryAgain() {
    setStatus('loading');
    page.current?.reload();
  }

  return (
    <View className="flex-1 bg-light-ui dark:bg-dark-ui">
      {status === 'loading' && (
        <View className="absolute inset-0 items-center justify-center">
          <LoadingSpinner color={getColor('selection-light')} style={tailwind('w-8')} />
        </View>
      )}
      <WebView
        ref={page}
        accessibilityLabel={__("What's new")}
        source={{ uri: feedUrl }}
        style={{ flex: 1, opacity: status === 'shown' ? 1 : 0 }}
        injectedJavaScript={feedScript + getColorSchemeScript(isDark)}
        hideKeyboardAccessoryView
        onLoad={() => setStatus('shown')}
        onError={() => setStatus('failed')}
        onProcessGone={() => setStatus('loading')}
        onMessage={({ nativeEvent }) => {
          const isSearchActive = parseIsSearchOpen(nativeEvent.data);
          if (isSearchActive !== undefined) onUpdateSearchActive(isSearchActive);
        }}
        onShouldStartLoadWithRequest={({ url }) => {
          if (url === feedUrl || isYouTubeLink(url)) return true;
          void openUrl(url);
          return false;
        }}
      />
      {status === 'failed' && (
        <View className="absolute inset-0">
          <LoadFailure onTryAgain={tryAgain} />
        </View>
      )}
    </View>
  );
}
