import { useRef, useState } from 'react';
import { AuthScreenType } from '@/core/navigation/authScreens';
import type { ScreenProps } from '@/core/navigation/routes';
import { useTranslation } from '@/i18n/IntlProvider';
import type { TextFieldHandle } from '@/ui/fields/TextField';
import { EmailUsernameField } from '../form/EmailUsernameField';
import { LoginFooterLink } from '../form/FooterLink';
import { SubmitButton } from '../form/SubmitButton';
import { useCheckIsEmail } from '../form/useCheckIsEmail';
import { AuthContainer } from '../frame/AuthContainer';
import { AuthContainerView } from '../frame/AuthContainerView';
import { ServicesButtonsList } from '../providers/ServicesButtonsList';
import { useMainSiteOnFocus } from '../useMainSiteOnFocus';
import { useCheckUserExist } from './useCheckUserExist';

export function SignupEmailScreen({ navigation }: ScreenProps<'SignupEmailScreen'>) {
  const { __ } = useTranslation();
  const emailField = useRef<TextFieldHandle>(null);
  const [email, setEmail] = useState('');
  const [errorMessage, setErrorMessage] = useState('');
  const isEmail = useCheckIsEmail(email);
  const { checkUserExist } = useCheckUserExist({
    email,
    onUserNotExist: () =>
      navigation.push('SignupPasswordScreen', {
        signupEmail: email,
        type: AuthScreenType.PERSONAL_SIGNUP_PASSWORD,
      }),
  });

  useMainSiteOnFocus();

  function submit() {
    if (!email) return;
    if (isEmail) return checkUserExist();
    setErrorMessage(__('Email is invalid'));
    emailField.current?.focus();
  }

  return (
    <AuthContainerView>
      <AuthContainer title={__('Sign up')} subtitle={__('You belong here')} showMisc>
        <ServicesButtonsList type={AuthScreenType.PERSONAL_SIGNUP} authType="signup" />
        <EmailUsernameField
          ref={emailField}
          formLabel={__('Or, sign up with email')}
          accessibilityLabel={__('Enter email address')}
          errorMessage={errorMessage}
          onChangeText={(text) => {
            setEmail(text);
            setErrorMessage('');
          }}
          onSubmitEditing={submit}
        />
        <SubmitButton
          submitButtonTitle={__('Continue')}
          submitButtonDisabled={!email}
          onSubmitButtonPress={submit}
        />
        <LoginFooterLink />
      </AuthContainer>
    </AuthContainerView>
  );
}
