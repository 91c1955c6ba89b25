import { randomUUID } from 'expo-crypto';
import { useMemo, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { mainSiteId } from '@/core/connection/connectionConfig';
import { failureText } from '@/core/failureText';
import type { ScreenProps } from '@/core/navigation/routes';
import { RequestClass } from '@/core/requests/RequestClass';
import { authenticateMicrosoft } from '@/core/store/appActions';
import { whileSameScreen } from '@/core/whileSameScreen';
import { useTranslation } from '@/i18n/IntlProvider';
import { WebView } from '@/platform/webView';
import { View } from '@/ui/primitives';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { useModalHeader } from '../useModalHeader';
import { AzureAuth } from './AzureAuth';

const fitToScreenScript = `
  document.querySelector('meta[name="viewport"]')?.setAttribute(
    'content', 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no');
  true;`;

/**
 * Shows Microsoft's login pages. At the end, they redirect to the service with a code in the URL. The app needs only
 * this code, so the service's page doesn't have to load.
 */
export function MicrosoftLoginScreen({ route, navigation }: ScreenProps<'MicrosoftLoginScreen'>) {
  const { __ } = useTranslation();
  const {
    tenantId = mainSiteId,
    title = __('Log in with Microsoft'),
    loginMode = 'auth',
  } = route.params ?? {};
  const dispatch = useDispatch();
  const [state, setState] = useState(randomUUID);
  const [hasFailed, setHasFailed] = useState(false);
  const uri = useMemo(() => AzureAuth.createAuthUrl(state), [state]);
  const handledState = useRef('');
  useModalHeader(title);

  async function signIn(code: string) {
    try {
      const { accessToken: token } = await whileSameScreen(AzureAuth.getTokenFromCode(code));
      // Go back before starting the sign-in, because leaving a screen cancels the sign-in that it started. The previous
      // screen then shows the spinner.
      navigation.goBack();
      dispatch(authenticateMicrosoft({ token, tenantId, loginMode }));
    } catch (error) {
      void RequestClass.alert(`${__('Sorry, an error occurred:')} ${failureText(error)}`);
      setState(randomUUID());
    }
  }

  function handleRedirect(url: string) {
    const code = AzureAuth.getCodeFromUrl(url, state);
    if (!code || handledState.current === state) return;
    handledState.current = state;
    void signIn(code);
  }

  function tryAgain() {
    setHasFailed(false);
    // Start over from the first page instead of reloading the current one, because Android wouldn't resubmit its form.
    setState(randomUUID());
  }

  return (
    <View className="flex-1">
      <WebView
        source={{ uri }}
        style={{ flex: 1 }}
        accessibilityLabel={title}
        hideKeyboardAccessoryView
        injectedJavaScript={fitToScreenScript}
        onError={({ nativeEvent: { url } }) => {
          handleRedirect(url);
          // The redirect URL doesn't need to load, so ignore its failure.
          setHasFailed(AzureAuth.getCodeFromUrl(url, state) === null);
        }}
        onShouldStartLoadWithRequest={({ url }) => {
          handleRedirect(url);
          return !url.startsWith(AzureAuth.authRedirectUri);
        }}
        // Android doesn't call `onShouldStartLoadWithRequest` for a redirect after a form, so check the URL here, too.
        onLoadStart={({ nativeEvent }) => handleRedirect(nativeEvent.url)}
      />
      {hasFailed && (
        <View className="absolute inset-0">
          <LoadFailure onTryAgain={tryAgain} />
        </View>
      )}
    </View>
  );
}
