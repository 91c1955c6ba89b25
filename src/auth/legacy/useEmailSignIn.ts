import { useRef } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { verifyIdentity } from '@/auth/tasks/verifyIdentity';
import { isEmailAddressValid } from '@/core/requests/addresses';
import { setTokenAndUser, signupUser } from '@/core/store/appActions';
import { selectCurrentUser } from '@/core/store/selectors';
import { whileHere } from '@/core/whileHere';
import { useTranslation } from '@/i18n/IntlProvider';
import { showSystemAlert } from '@/platform/systemAlert';
import { minimumPasswordLength } from '../minimumPasswordLength';
import { LoginMode } from './LoginModeContext';
import { requestSignIn } from './requestSignIn';
import type { SignInState } from './useSignInState';

type EmailSignIn = SignInState & {
  tenantId: number;
  loginMode: LoginMode;
  /** After a new password was asked for. */
  openFirstPage: () => void;
};

/** What the pages with fields send, once it can be right. */
export function useEmailSignIn({
  tenantId,
  loginMode,
  openFirstPage,
  onSubmitRequest,
  onFinishRequest,
  handleError,
}: EmailSignIn) {
  const { __ } = useTranslation();
  const dispatch = useDispatch();
  const user = useSelector(selectCurrentUser);
  const isRequesting = useRef(false);

  async function request(path: string, email: string, password = '') {
    onSubmitRequest();
    // Another press waits for the same answer, and sends no second mail.
    if (isRequesting.current) return;
    isRequesting.current = true;
    const answer = requestSignIn(path, { email, password, tenantId }).finally(() => {
      isRequesting.current = false;
    });
    try {
      const outcome = await whileHere(answer);
      if ('error' in outcome) return handleError(outcome.error);
      onFinishRequest();
      if ('token' in outcome) await acceptToken(outcome.token);
      else tellThatMailIsSent(outcome.message);
    } catch (error) {
      handleError(error);
    }
  }

  async function acceptToken(token: string) {
    if (loginMode === LoginMode.Auth) dispatch(setTokenAndUser({ token }));
    else await verifyIdentity(user, token, __('Error'));
  }

  const tellThatMailIsSent = (message: string) =>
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
