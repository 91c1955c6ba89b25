import { useRef } from 'react';
import { useDispatch } from 'react-redux';
import type { ScreenProps } from '@/core/navigation/routes';
import { RequestClass } from '@/core/requests/RequestClass';
import { Settings } from '@/core/Settings';
import { setTokenAndUser } from '@/core/store/appActions';
import { useTranslation } from '@/i18n/IntlProvider';
import type { PageState } from '@/platform/webViewTypes';
import { WebViewAndroid } from '@/ui/webView/WebViewAndroid';
import { showSignInFailure } from '../refusals';
import { useModalHeader } from '../useModalHeader';
import { useTrustedHosts } from './useTrustedHosts';

/** An organisation's own sign-in page. Its first message decides. */
export function SAMLLoginScreen({ route, navigation }: ScreenProps<'SAMLLoginScreen'>) {
  const { __ } = useTranslation();
  const { url, title = __('Log in with SAML') } = route.params;
  const dispatch = useDispatch();
  const isDecided = useRef(false);
  useModalHeader(title);

  const { onLoad, isTrusted } = useTrustedHosts(url);

  function decide(page: PageState, token?: string) {
    if (isDecided.current || !isTrusted(page)) return;
    isDecided.current = true;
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
      onMessage={(message) => decide(message, message.data?.access_token)}
      onUnreadableMessage={decide}
    />
  );
}
