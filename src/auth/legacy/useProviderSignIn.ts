import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AppConstants } from '@/core/AppConstants';
import { SendIntentAndroid } from '@/core/native/SendIntentAndroid';
import { Type } from '@/core/navigation/authScreens';
import { showModal } from '@/core/navigation/service';
import { Settings } from '@/core/Settings';
import { authenticateApple, authenticateGoogle } from '@/core/store/appActions';
import { selectCurrentUser, selectReferralCode } from '@/core/store/selectors';
import { whileSameScreen } from '@/core/whileSameScreen';
import { useTranslation } from '@/i18n/IntlProvider';
import { signInWithApple } from '@/platform/appleSignIn';
import { isIOS } from '@/platform/device';
import { prepareGoogleSignIn, signInWithGoogle } from '@/platform/googleSignIn';
import { LoginMode } from './LoginModeContext';
import type { ProviderHandlers } from './loginPageTypes';
import type { SignInRequestHandlers } from './useSignInRequestHandlers';

type ProviderSignInOptions = SignInRequestHandlers & {
  type: Type;
  tenantId: number;
  loginMode: LoginMode;
};

/**
 * Returns the press handlers of the providers' buttons. Google and, on iOS, Apple have a native sign-in. The others
 * open a web page.
 */
export function useProviderSignIn({
  type,
  tenantId,
  loginMode,
  onSubmitRequest,
  onFinishRequest,
  handleError,
}: ProviderSignInOptions): ProviderHandlers {
  const { __ } = useTranslation();
  const dispatch = useDispatch();
  const user = useSelector(selectCurrentUser);
  const referralCode = useSelector(selectReferralCode);
  const isLogin = type === Type.SERVICE_LOGIN;
  const mode = loginMode === LoginMode.Auth ? 'auth' : 'accountDeletion';

  useEffect(() => {
    if (Settings.isKindle()) return;
    const loginHint = (mode === 'accountDeletion' && user?.email) || undefined;
    void prepareGoogleSignIn({ ...AppConstants.googleCloud, loginHint });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- run once: `prepareGoogleSignIn` also signs out of Google
  }, []);

  return {
    async loginWithGoogle() {
      onSubmitRequest();
      if (Settings.isKindle()) return void openGooglePage(tenantId);
      const { serverAuthCode: code, error } = await whileSameScreen(signInWithGoogle());
      if (code !== undefined) dispatch(authenticateGoogle({ code, tenantId, loginMode: mode }));
      else if (error === 'cancelled') onFinishRequest();
      else {
        handleError(
          error === 'unavailable'
            ? __('Sorry, it looks like this device does not support Google Play Services.')
            : __('Sorry, an unknown error occurred while logging in.'),
        );
      }
    },

    async loginWithApple() {
      if (!isIOS) {
        const title = isLogin ? __('Sign in with Apple') : __('Sign up with Apple');
        return showModal('AppleScreen', { tenantId, title });
      }
      onSubmitRequest();
      const account = await whileSameScreen(signInWithApple());
      if (account.error === undefined) {
        const authType = type === Type.SERVICE_SIGNUP ? 'signup' : 'login';
        const data = { ...account, tenantId, authType, referralCode, loginMode: mode } as const;
        return void dispatch(authenticateApple({ data, loginMode: mode }));
      }
      if (account.error === 'cancelled') return onFinishRequest();
      handleError(
        {
          failed: __('Sign in with Apple failed, please try again.'),
          invalidResponse: __('The server return an invalid response, please try again.'),
          errorNotHandled: __('Something went wrong. Please try again.'),
          unavailable: __(
            'This service is not available, please upgrade to %{version} to use this feature.',
            { version: 'iOS 13+' },
          ),
          unknown: __('An unknown error occurred, please try again.'),
        }[account.error],
      );
    },

    loginWithAzures: () =>
      showModal('MicrosoftLoginScreen', {
        tenantId,
        title: isLogin ? __('Log in with Microsoft') : __('Sign up with Microsoft'),
        loginMode: mode,
      }),

    loginWithSkoletube: () =>
      showModal('SkoletubeLoginScreen', {
        title: isLogin ? __('Log in with Skoletube') : __('Sign up with Skoletube'),
      }),
  };
}

/**
 * Opens Google's login page in the browser, because Kindles have no Google services. The page redirects back to the
 * app.
 */
function openGooglePage(tenantId: number) {
  const query = new URLSearchParams({
    tenant_id: String(tenantId),
    client_id: Settings.APP_ID,
    oauth_redirect_uri: `${Settings.FULL_HOST}/auth/oauth2_code`,
    app: '1',
  });
  return SendIntentAndroid.forceOpenExternalURL(
    `${Settings.FULL_HOST}/auth/google_oauth2?${query}`,
    true,
  );
}
