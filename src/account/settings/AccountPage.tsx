import { useState, type Ref } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useOnReturn } from '@/core/navigation/useOnReturn';
import { validCorkelURL } from '@/core/requests/addresses';
import { Settings } from '@/core/Settings';
import { logout } from '@/core/store/appActions';
import { selectToken } from '@/core/store/selectors';
import { openCorkel } from '@/links/openCorkel';
import { View } from '@/ui/primitives';
import { LoadingSpinnerOverlay } from '@/ui/status/LoadingSpinnerOverlay';
import { isForeignPage } from '@/ui/webView/pageSource';
import { type PageMessage, WebViewAndroid } from '@/ui/webView/WebViewAndroid';
import { linkTarget } from './linkTarget';

type AccountPageProps = {
  ref?: Ref<WebViewAndroid>;
  uri: string;
  panel?: string;
  title?: string;
  isOwnPage: (url: string) => boolean;
};

/** One page of the account. What it links to opens elsewhere, and the page stays. */
export function AccountPage({ ref, uri, panel, title, isOwnPage }: AccountPageProps) {
  const dispatch = useDispatch();
  const token = useSelector(selectToken);
  const [isOpening, setIsOpening] = useState(false);
  // Whoever has left meanwhile gets no answer.
  useOnReturn(() => setIsOpening(false));

  async function openBoard(url: string) {
    if (!validCorkelURL(url)) return;
    setIsOpening(true);
    try {
      await openCorkel({ url });
    } catch (error) {
      console.warn('[Settings] error opening corkel:', error);
    }
    setIsOpening(false);
  }

  function onMove({ url }: { url: string }) {
    const target = url && linkTarget(url, { panel, isOwnPage });
    if (target === 'board') void openBoard(url);
    if (target === 'outside') void WebViewAndroid.showInternalWebView(url);
  }

  function onMessage({ data, url: speaker }: PageMessage) {
    if (data?.message_type === 'logout' && !isForeignPage(speaker)) dispatch(logout());
  }

  return (
    <View className="flex-1">
      <WebViewAndroid
        ref={ref}
        uri={uri}
        token={token}
        userAgent={Settings.USER_AGENT}
        accessibilityLabel={title}
        overrideUrlLoading
        onNavigationStateChange={onMove}
        onMessage={onMessage}
      />
      {isOpening && <LoadingSpinnerOverlay close={() => setIsOpening(false)} />}
    </View>
  );
}
