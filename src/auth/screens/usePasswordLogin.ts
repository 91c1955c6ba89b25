import { type RefObject, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { LoginMode } from '@/core/navigation/routes';
import { authenticateUser } from '@/core/store/appActions';
import { selectCurrentUser } from '@/core/store/selectors';
import type { TextFieldHandle } from '@/ui/fields/TextField';
import { explainRefusal } from './refusals';

type PasswordLogin = {
  email: string;
  /** Left out where the address was typed a step before: the password field then tells what is wrong with it. */
  emailField?: RefObject<TextFieldHandle | null>;
  tenantId: number;
  loginMode: LoginMode;
};

/** The password of a login, its request, and what the service objects to. */
export function usePasswordLogin({ email, emailField, tenantId, loginMode }: PasswordLogin) {
  const dispatch = useDispatch();
  const user = useSelector(selectCurrentUser);
  const passwordField = useRef<TextFieldHandle>(null);
  const [password, setPassword] = useState('');
  const [emailError, setEmailError] = useState('');
  const [passwordError, setPasswordError] = useState('');
  const isIncomplete = !email || !password || Boolean(emailError || passwordError);

  function handleError(reply: Parameters<typeof explainRefusal>[0]) {
    const refusal = explainRefusal(reply);
    if (refusal?.field === 'email' && emailField) {
      setEmailError(refusal.reason);
      emailField.current?.focus();
    } else {
      setPasswordError(refusal?.reason ?? '');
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
