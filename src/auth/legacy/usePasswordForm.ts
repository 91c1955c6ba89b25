import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { minimumPasswordLength } from '../minimumPasswordLength';
import type { FormFieldProps } from './FormField';
import type { PasswordHandlers } from './loginPageTypes';

type PasswordFormOptions = Pick<PasswordHandlers, 'loginWithCorkel' | 'signupWithCorkel'> & {
  isLogin: boolean;
};

/** Manages the email and password fields. `submit` doesn't check the input, because the callbacks do. */
export function usePasswordForm({
  isLogin,
  loginWithCorkel,
  signupWithCorkel,
}: PasswordFormOptions) {
  const { __ } = useTranslation();
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const usernameField = useRef<TextInput>(null);
  const passwordField = useRef<TextInput>(null);

  const submit = () => (isLogin ? loginWithCorkel : signupWithCorkel)(username, password);

  const usernameProps: FormFieldProps = {
    ref: usernameField,
    label: isLogin ? __('Email or username') : __('Email'),
    placeholder: isLogin ? __('Enter email or username') : __('Enter email'),
    keyboardType: 'email-address',
    autoComplete: 'username',
    autoCapitalize: 'none',
    returnKeyType: 'next',
    submitBehavior: 'submit',
    onChangeText: setUsername,
    onSubmitEditing: () => passwordField.current?.focus(),
  };
  const passwordProps: FormFieldProps = {
    ref: passwordField,
    label: __('Password'),
    placeholder: isLogin
      ? __('Enter password')
      : __('Enter password (%{length} characters or more)', { length: minimumPasswordLength }),
    secureTextEntry: true,
    autoComplete: 'password',
    autoCapitalize: 'none',
    returnKeyType: 'go',
    onChangeText: setPassword,
    onSubmitEditing: submit,
  };
  return { username, submit, usernameField, usernameProps, passwordProps };
}
