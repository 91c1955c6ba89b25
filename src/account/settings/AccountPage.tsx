/*
 * Shows a settings page in a web view and decides what happens when that page navigates or sends a
 * message. Each new address goes through getLinkTarget, which sorts it into a board, an outside
 * page or nothing to do. A logout message from the page signs the user out of the app.
 */
import { useDispatch, useSelector } from 'react-redux';
import { validCorkelURL } from '@/core/requests/addresses';
import { showMessage } from '@/core/requests/alerts';
import { Settings } from '@/core/Settings';
import { logout } from '@/core/store/appActions';
import { selectToken } from '@/core/store/selectors';
import { openCorkel } from '@/links/openCorkel';
import { isForeignPage } from '@/ui/webView/pageSource';
import { type PageMessage, WebViewAndroid } from '@/ui/webView/WebViewAndroid';
import { getLinkTarget } from './getLinkTarget';

type AccountPageProps = {
  uri: string;
  panel?: string;
  title?: string;
  isOwnPage: (url: string) => boolean;
};

/** Shows an account settings page. It stays open when the user follows a link to a board or to another site. */
export function AccountPage({ uri, panel, title, isOwnPage }: AccountPageProps) {
  const dispatch = useDispatch();
  const token = useSelector(selectToken);

  function handleNavigation({ url }: { url: string }) {
    const target = url && getLinkTarget(url, { panel, isOwnPage });
    // On the communications panel, getLinkTarget answers "board" for every address, so
    // validCorkelURL decides whether one opens.
    if (target === 'board' && validCorkelURL(url))
      openCorkel({ url, showSpinner: true }).catch(showMessage);
    if (target === 'outside') void WebViewAndroid.showInternalWebView(url);
  }

  function onMessage({ data, url: senderUrl }: PageMessage) {
    // The sender is checked so that a foreign page can't sign the user out.
    if (data?.message_type === 'logout' && !isForeignPage(senderUrl)) dispatch(logout());
  }

  return (
    <WebViewAndroid
      uri={uri}
      token={token}
      userAgent={Settings.USER_AGENT}
      accessibilityLabel={title}
      startInLoadingState
      overrideUrlLoading
      onNavigationStateChange={handleNavigation}
      onMessage={onMessage}
    />
  );
}
