import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { mainSiteId } from '@/core/connection/connectionConfig';
import { AuthScreenType } from '@/core/navigation/authScreens';
import type { ScreenProps } from '@/core/navigation/routes';
import { signupUser } from '@/core/store/appActions';
import { useTranslation } from '@/i18n/IntlProvider';
import { useScreenReaderEnabled } from '@/platform/accessibility';
import { minimumPasswordLength } from '../../minimumPasswordLength';
import { PasswordField } from '../form/PasswordField';
import { SubmitButton } from '../form/SubmitButton';
import { TermAndServicesLink, TermAndServicesLinkA11y } from '../form/TermAndServicesLink';
import { useIsTypingInLandscape } from '../form/useIsTypingInLandscape';
import { AuthContainer } from '../frame/AuthContainer';
import { AuthContainerView } from '../frame/AuthContainerView';
import { useCheckUserExist } from './useCheckUserExist';

export function SignupPasswordScreen({ route, navigation }: ScreenProps<'SignupPasswordScreen'>) {
  const { signupEmail = '' } = route.params ?? {};
  const { __ } = useTranslation();
  const dispatch = useDispatch();
  const [password, setPassword] = useState('');
  const [errorMessage, setErrorMessage] = useState('');
  const isScreenReaderOn = useScreenReaderEnabled();
  const isTypingInLandscape = useIsTypingInLandscape();
  const { checkUserExist, showSignupFailure } = useCheckUserExist({
    email: signupEmail,
    onUserNotExist: () =>
      navigation.push('SignupPasswordScreen', {
        signupEmail,
        type: AuthScreenType.PERSONAL_SIGNUP_PASSWORD,
      }),
  });

  function signUp() {
    if (!signupEmail) return;
    if (password.length < minimumPasswordLength) {
      return setErrorMessage(__('Password is too short'));
    }
    dispatch(
      signupUser(mainSiteId, signupEmail, password, ({ errorCode }) => {
        // Someone has registered this email since the first step, perhaps the same user on another device.
        if (errorCode === 'EMAIL_ALREADY_IN_USE') checkUserExist();
        else showSignupFailure();
      }),
    );
  }

  const Terms = isScreenReaderOn ? TermAndServicesLinkA11y : TermAndServicesLink;
  return (
    <AuthContainerView>
      <AuthContainer title={__('Sign up with email')} subtitle={signupEmail} showMisc>
        <PasswordField
          formLabel={__('Choose a password')}
          showHint
          errorMessage={errorMessage}
          onChangeText={(text) => {
            setPassword(text);
            setErrorMessage('');
          }}
          onSubmitEditing={signUp}
        />
        <SubmitButton
          submitButtonTitle={__('Continue')}
          submitButtonDisabled={!signupEmail}
          onSubmitButtonPress={signUp}
        />
        <Terms className={[isTypingInLandscape && 'lg:hidden']} />
      </AuthContainer>
    </AuthContainerView>
  );
}
