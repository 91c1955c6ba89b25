import { randomUUID } from 'expo-crypto';
import { useMemo, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { mainSiteId } from '@/core/connection/connectionConfig';
import { failureText } from '@/core/failureText';
import type { ScreenProps } from '@/core/navigation/routes';
import { RequestClass } from '@/core/requests/RequestClass';
import { authenticateMicrosoft } from '@/core/store/appActions';
import { whileHere } from '@/core/whileHere';
import { useTranslation } from '@/i18n/IntlProvider';
import { WebView } from '@/platform/webView';
import { View } from '@/ui/primitives';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { useModalHeader } from '../useModalHeader';
import { AzureAuth } from './AzureAuth';

const fitToScreen = `
  document.querySelector('meta[name="viewport"]')?.setAttribute(
    'content', 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no');
  true;`;

/** Microsoft's pages. On their way back to the service they are stopped, since only the code is wanted. */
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
  const usedState = useRef('');
  useModalHeader(title);

  async function signIn(code: string) {
    try {
      const { accessToken: token } = await whileHere(AzureAuth.getTokenFromCode(code));
      // The screen beneath waits for the account.
      navigation.goBack();
      dispatch(authenticateMicrosoft({ token, tenantId, loginMode }));
    } catch (error) {
      void RequestClass.alert(`${__('Sorry, an error occurred:')} ${failureText(error)}`);
      setState(randomUUID());
    }
  }

  function takeCode(url: string) {
    const code = AzureAuth.codeFrom(url, state);
    if (!code || usedState.current === state) return;
    usedState.current = state;
    void signIn(code);
  }

  function tryAgain() {
    setHasFailed(false);
    // From the first page on: Android would not send a form again.
    setState(randomUUID());
  }

  return (
    <View className="flex-1">
      <WebView
        source={{ uri }}
        style={{ flex: 1 }}
        accessibilityLabel={title}
        hideKeyboardAccessoryView
        injectedJavaScript={fitToScreen}
        onError={({ nativeEvent: { url } }) => {
          takeCode(url);
          // The address at which the pages end need not answer.
          setHasFailed(AzureAuth.codeFrom(url, state) === null);
        }}
        onShouldStartLoadWithRequest={({ url }) => {
          takeCode(url);
          return !url.startsWith(AzureAuth.authRedirectUri);
        }}
        // Android does not ask about what follows a form.
        onLoadStart={({ nativeEvent }) => takeCode(nativeEvent.url)}
      />
      {hasFailed && (
        <View className="absolute inset-0">
          <LoadFailure onTryAgain={tryAgain} />
        </View>
      )}
    </View>
  );
}
