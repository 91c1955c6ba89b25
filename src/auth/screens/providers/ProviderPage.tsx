/*
 * Loads a login page in a web view and waits for its messages. A message counts only while the
 * page is unfinished and `isTrusted` accepts it. The first token closes the screen and then either
 * signs the user in or continues towards account deletion, depending on `loginMode`. An error is
 * shown in an alert, and a message with neither is ignored.
 */
import { useRef } from 'react';
import { useSelector, useDispatch } from 'react-redux';
import { openAccountDeletionIfVerified } from '@/auth/tasks/openAccountDeletionIfVerified';
import type { LoginMode } from '@/core/navigation/routes';
import { useRootNavigation } from '@/core/navigation/service';
import { RequestClass } from '@/core/requests/RequestClass';
import { Settings } from '@/core/Settings';
import { setTokenAndUser } from '@/core/store/appActions';
import { selectCurrentUser } from '@/core/store/selectors';
import { View } from '@/ui/primitives';
import { colorWithAlpha } from '@/ui/theme/colorStrings';
import { getColor } from '@/ui/theme/palette';
import { type PageMessage, WebViewAndroid } from '@/ui/webView/WebViewAndroid';
import { useTrustedHosts } from './useTrustedHosts';

type ProviderPageProps = { label: string; url: string; loginMode: LoginMode };

/**
 * Shows a provider's login page. At the end, the page sends a message with a token for the service, or with an error.
 */
export function ProviderPage({ label, url, loginMode }: ProviderPageProps) {
  const dispatch = useDispatch();
  const navigation = useRootNavigation();
  const user = useSelector(selectCurrentUser);
  const { onLoad, isTrusted } = useTrustedHosts(url);
  // This is a ref rather than state because a second message can arrive before the next render,
  // and it must already see the change.
  const isFinished = useRef(false);

  function handleMessage(message: PageMessage) {
    if (isFinished.current || !isTrusted(message)) return;
    const { data } = message;
    if (data?.access_token) {
      // Set this before going back. Otherwise, a repeated token would go back again and close the
      // screen underneath, too.
      isFinished.current = true;
      navigation.goBack();
      // Only the `auth` mode stores the token as a new sign-in. Any other mode hands it over
      // together with the current user, so that the account can be verified first.
      if (loginMode === 'auth') dispatch(setTokenAndUser({ token: data.access_token }));
      else void openAccountDeletionIfVerified(user, data.access_token);
    } else if (data?.error) {
      // Keep the page open so that the user can try again.
      void RequestClass.alert(data.error);
    }
  }

  return (
    <View
      accessibilityLabel={label}
      className="flex-1"
      style={{ backgroundColor: colorWithAlpha(getColor('black'), 0.12) }}
    >
      <WebViewAndroid
        url={url}
        customUserAgent={Settings.USER_AGENT}
        accessibilityLabel="login.webview"
        startInLoadingState
        javaScriptEnabled
        onLoad={onLoad}
        onMessage={handleMessage}
      />
    </View>
  );
}
