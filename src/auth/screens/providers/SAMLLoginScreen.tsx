/*
 * Opens the login page from the route's URL and finishes at the first message that `isTrusted`
 * accepts. Readable and unreadable messages both end in `finish`, which closes the screen and then
 * either signs the user in or reports a failure.
 */
import { useRef } from 'react';
import { useDispatch } from 'react-redux';
import type { ScreenProps } from '@/core/navigation/routes';
import { RequestClass } from '@/core/requests/RequestClass';
import { Settings } from '@/core/Settings';
import { setTokenAndUser } from '@/core/store/appActions';
import { useTranslation } from '@/i18n/IntlProvider';
import type { PageState } from '@/platform/webViewTypes';
import { WebViewAndroid } from '@/ui/webView/WebViewAndroid';
import { showSignInFailure } from '../signInErrors';
import { useModalHeader } from '../useModalHeader';
import { useTrustedHosts } from './useTrustedHosts';

/**
 * An organisation's own login page. It sends a message when the user has finished. If the message contains no token,
 * the sign-in has failed.
 */
export function SAMLLoginScreen({ route, navigation }: ScreenProps<'SAMLLoginScreen'>) {
  const { __ } = useTranslation();
  // The title has a default but the URL has none, so this screen can't open without params.
  const { url, title = __('Log in with SAML') } = route.params;
  const dispatch = useDispatch();
  const isFinished = useRef(false);
  useModalHeader(title);

  const { onLoad, isTrusted } = useTrustedHosts(url);

  // An unreadable message brings no token, so it ends like a readable one without `access_token`:
  // as a failed sign-in.
  function finish(page: PageState, token?: string) {
    if (isFinished.current || !isTrusted(page)) return;
    // The first accepted message settles the result, even if it is a failure. Setting this before
    // going back keeps a second message from closing another screen or reporting a second result.
    isFinished.current = true;
    navigation.goBack();
    if (token) dispatch(setTokenAndUser({ token }));
    else showSignInFailure();
  }

  return (
    <WebViewAndroid
      url={url}
      injectedHeaders={RequestClass.headers()}
      customUserAgent={Settings.USER_AGENT}
      accessibilityLabel={title}
      startInLoadingState
      javaScriptEnabled
      hideKeyboardAccessoryView
      onLoad={onLoad}
      onMessage={(message) => finish(message, message.data?.access_token)}
      onUnreadableMessage={finish}
    />
  );
}
