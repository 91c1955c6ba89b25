import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { openUrl } from '@/links/openUrl';
import { WebView } from '@/platform/webView';
import type { WebViewHandle } from '@/platform/webViewTypes';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { View } from '@/ui/primitives';
import { getColor } from '@/ui/theme/palette';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useTheme } from '@/ui/theme/useTheme';
import {
  clearSearchScript,
  feedScript,
  isYouTubeLink,
  searchStateOf,
  showSearchScript,
} from './feedPage';
import { useBeamerFeed } from './useBeamerFeed';

export type WhatsNewHandle = { showSearch: () => void; hideSearch: () => void };

type WhatsNewScreenContentProps = {
  ref?: Ref<WhatsNewHandle>;
  /** Told by the page, however its search was opened or closed. */
  onUpdateSearchActive: (isSearchActive: boolean) => void;
};

/** The page of the announcements; nothing as long as nobody knows where it is. */
export function WhatsNewScreenContent({ ref, onUpdateSearchActive }: WhatsNewScreenContentProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const isDark = useTheme() === 'dark';
  const { beamerFeed } = useBeamerFeed();
  const page = useRef<WebViewHandle>(null);
  const [isLoaded, setIsLoaded] = useState(false);

  useImperativeHandle(ref, () => ({
    showSearch: () => page.current?.injectJavaScript(showSearchScript),
    hideSearch: () => page.current?.injectJavaScript(clearSearchScript),
  }));
  if (!beamerFeed) return null;

  const { url: feedUrl } = beamerFeed;
  return (
    <View className="flex-1 bg-light-ui dark:bg-dark-ui">
      <View className="absolute inset-0 items-center justify-center">
        <LoadingSpinner color={getColor('selection-light')} style={tailwind('w-8')} />
      </View>
      <WebView
        ref={page}
        accessibilityLabel={__("What's new")}
        source={{ uri: feedUrl }}
        style={{ flex: 1, opacity: isLoaded ? 1 : 0 }}
        injectedJavaScript={feedScript}
        hideKeyboardAccessoryView
        forceDarkOn={isDark}
        onLoad={() => setIsLoaded(true)}
        onMessage={({ nativeEvent }) => {
          const isSearchActive = searchStateOf(nativeEvent.data);
          if (isSearchActive !== undefined) onUpdateSearchActive(isSearchActive);
        }}
        onShouldStartLoadWithRequest={({ url }) => {
          if (url === feedUrl || isYouTubeLink(url)) return true;
          void openUrl(url);
          return false;
        }}
      />
    </View>
  );
}
