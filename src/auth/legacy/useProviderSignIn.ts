import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AppConstants } from '@/core/AppConstants';
import { SendIntentAndroid } from '@/core/native/SendIntentAndroid';
import { Type } from '@/core/navigation/authScreens';
import { showModal } from '@/core/navigation/service';
import { Settings } from '@/core/Settings';
import { authenticateApple, authenticateGoogle } from '@/core/store/appActions';
import { selectCurrentUser, selectReferralCode } from '@/core/store/selectors';
import { whileHere } from '@/core/whileHere';
import { useTranslation } from '@/i18n/IntlProvider';
import { signInWithApple } from '@/platform/appleSignIn';
import { isIOS } from '@/platform/device';
import { prepareGoogleSignIn, signInWithGoogle } from '@/platform/googleSignIn';
import { LoginMode } from './LoginModeContext';
import type { ProviderHandlers } from './pageKinds';
import type { SignInState } from './useSignInState';

type ProviderSignIn = SignInState & { type: Type; tenantId: number; loginMode: LoginMode };

/** What the providers' buttons do. Google and Apple's own devices answer here, the others on their pages. */
export function useProviderSignIn({
  type,
  tenantId,
  loginMode,
  onSubmitRequest,
  onFinishRequest,
  handleError,
}: ProviderSignIn): ProviderHandlers {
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
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once: it also signs out of Google
  }, []);

  return {
    async loginWithGoogle() {
      onSubmitRequest();
      if (Settings.isKindle()) return void openGooglePage(tenantId);
      const { serverAuthCode: code, error } = await whileHere(signInWithGoogle());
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
      const account = await whileHere(signInWithApple());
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

/** A Kindle has no Google of its own. Its browser comes back to the app through a link. */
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
