import { type RefObject, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { LoginMode } from '@/core/navigation/routes';
import { authenticateUser } from '@/core/store/appActions';
import { selectCurrentUser } from '@/core/store/selectors';
import type { CredentialsError } from '@/records/signInReplies';
import type { TextFieldHandle } from '@/ui/fields/TextField';
import { handleSignInError } from './signInErrors';

type PasswordLoginOptions = {
  email: string;
  /** Omit this if the email was entered on an earlier screen. The password field then shows the email's errors, too. */
  emailField?: RefObject<TextFieldHandle | null>;
  tenantId: number;
  loginMode: LoginMode;
};

export function usePasswordLogin({ email, emailField, tenantId, loginMode }: PasswordLoginOptions) {
  const dispatch = useDispatch();
  const user = useSelector(selectCurrentUser);
  const passwordField = useRef<TextFieldHandle>(null);
  const [password, setPassword] = useState('');
  const [emailError, setEmailError] = useState('');
  const [passwordError, setPasswordError] = useState('');
  const isIncomplete = !email || !password || Boolean(emailError || passwordError);

  function handleError(reply: CredentialsError) {
    const fieldError = handleSignInError(reply);
    if (fieldError?.field === 'email' && emailField) {
      setEmailError(fieldError.reason);
      emailField.current?.focus();
    } else {
      setPasswordError(fieldError?.reason ?? '');
      passwordField.current?.focus();
    }
  }

  function logIn() {
    if (isIncomplete) return;
    dispatch(authenticateUser(user, tenantId, email, password, loginMode, handleError));
  }

  return {
    emailError,
    clearEmailError: () => setEmailError(''),
    passwordProps: {
      ref: passwordField,
      errorMessage: passwordError,
      onChangeText(text: string) {
        setPassword(text);
        setPasswordError('');
      },
      onSubmitEditing: logIn,
    },
    submitProps: { submitButtonDisabled: isIncomplete, onSubmitButtonPress: logIn },
  };
}
