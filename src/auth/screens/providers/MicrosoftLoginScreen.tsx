import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { mainSiteId } from '@/core/connection/connectionConfig';
import { failureText } from '@/core/failureText';
import type { ScreenProps } from '@/core/navigation/routes';
import { RequestClass } from '@/core/requests/RequestClass';
import { authenticateMicrosoft, setLoginProcess } from '@/core/store/appActions';
import { useTranslation } from '@/i18n/IntlProvider';
import { WebView } from '@/platform/webView';
import { useModalHeader } from '../useModalHeader';
import { AzureAuth } from './AzureAuth';

const isAnswer = (url: string) => url.startsWith(AzureAuth.authRedirectUri);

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
    onSubmitRequest,
    onFinishRequest,
  } = route.params ?? {};
  const dispatch = useDispatch();
  const [uri] = useState(AzureAuth.createAuthUrl);
  const hasCode = useRef(false);
  useModalHeader(title);

  async function signIn(code: string) {
    try {
      const { accessToken: token } = await AzureAuth.getTokenFromCode(code);
      dispatch(setLoginProcess({ logInProcess: 'ONGOING' }));
      dispatch(
        authenticateMicrosoft({ token, tenantId, loginMode, onSubmitRequest, onFinishRequest }),
      );
      // Closed before, it would take the screen below along.
      if (navigation.isFocused()) navigation.goBack();
    } catch (error) {
      void RequestClass.alert(`${__('Sorry, an error occurred:')} ${failureText(error)}`);
    }
  }

  function takeCode(url: string) {
    const code = isAnswer(url) && new URL(url).searchParams.get('code');
    if (!code || hasCode.current) return;
    hasCode.current = true;
    void signIn(code);
  }

  return (
    <WebView
      source={{ uri }}
      style={{ flex: 1 }}
      accessibilityLabel={title}
      hideKeyboardAccessoryView
      injectedJavaScript={fitToScreen}
      onShouldStartLoadWithRequest={({ url }) => {
        takeCode(url);
        return !isAnswer(url);
      }}
      // Android does not ask about what follows a form.
      onLoadStart={({ nativeEvent }) => takeCode(nativeEvent.url)}
    />
  );
}
