import { useRef } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { openAccountDeletionIfVerified } from '@/auth/tasks/openAccountDeletionIfVerified';
import { isEmailAddressValid } from '@/core/requests/addresses';
import { setTokenAndUser, signupUser } from '@/core/store/appActions';
import { selectCurrentUser } from '@/core/store/selectors';
import { settleOnlyIf, whileSameScreen } from '@/core/whileSameScreen';
import { useTranslation } from '@/i18n/IntlProvider';
import { showSystemAlert } from '@/platform/systemAlert';
import { minimumPasswordLength } from '../minimumPasswordLength';
import { LoginMode } from './LoginModeContext';
import { requestLoginOrPasswordReset } from './requestLoginOrPasswordReset';
import type { SignInRequestHandlers } from './useSignInRequestHandlers';

type EmailSignInOptions = SignInRequestHandlers & {
  tenantId: number;
  loginMode: LoginMode;
  /** Called when the user presses "Okay" in the alert about the password reset email. */
  openFirstPage: () => void;
};

export function useEmailSignIn({
  tenantId,
  loginMode,
  openFirstPage,
  onSubmitRequest,
  onFinishRequest,
  handleError,
}: EmailSignInOptions) {
  const { __ } = useTranslation();
  const dispatch = useDispatch();
  const user = useSelector(selectCurrentUser);
  const runningRequest = useRef<{ input: string }>(undefined);

  async function request(path: string, email: string, password = '') {
    const current = { input: JSON.stringify([path, email, password]) };
    // Ignore another press while the same request is running, because a second request could send a second email.
    if (runningRequest.current?.input === current.input) return;
    runningRequest.current = current;
    // If the user submits a corrected address before the response arrives, ignore the response to the earlier request.
    const response = settleOnlyIf(
      () => runningRequest.current === current,
      requestLoginOrPasswordReset(path, { email, password, tenantId }),
    ).finally(() => {
      runningRequest.current = undefined;
    });
    try {
      const result = await whileSameScreen(response);
      if ('error' in result) return handleError(result.error);
      onFinishRequest();
      if ('token' in result) await acceptToken(result.token);
      else showEmailSentAlert(result.message);
    } catch (error) {
      handleError(error);
    }
  }

  async function acceptToken(token: string) {
    if (loginMode === LoginMode.Auth) dispatch(setTokenAndUser({ token }));
    else await openAccountDeletionIfVerified(user, token, __('Error'));
  }

  const showEmailSentAlert = (message: string) =>
    showSystemAlert(
      __('Check your inbox'),
      message,
      [{ text: __('Okay'), onPress: openFirstPage }],
      { cancelable: true },
    );

  return {
    loginWithCorkel(username: string, password: string) {
      if (!username) return handleError(__('Please enter a valid email or username.'));
      if (!password) return handleError(__('Please enter your password.'));
      Keyboard.dismiss();
      onSubmitRequest();
      void request('/api/auth/app_login', username, password);
    },

    signupWithCorkel(email: string, password: string) {
      if (!isEmailAddressValid(email)) return handleError(__('Please enter a valid email.'));
      if (password.length < minimumPasswordLength) {
        return handleError(
          __("Please enter a password that's at least %{length} characters long.", {
            length: minimumPasswordLength,
          }),
        );
      }
      dispatch(signupUser(tenantId, email, password, handleError));
    },

    resetPassword(email: string) {
      if (!isEmailAddressValid(email)) return handleError(__('Please enter a valid email.'));
      void request('/api/auth/app_reset_password', email);
    },
  };
}
