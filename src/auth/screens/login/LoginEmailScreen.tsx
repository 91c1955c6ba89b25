import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AuthScreenType } from '@/core/navigation/authScreens';
import type { ScreenProps } from '@/core/navigation/routes';
import { authenticateServices } from '@/core/store/appActions';
import { selectCurrentUser } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/IntlProvider';
import { EmailUsernameField } from '../form/EmailUsernameField';
import { SatchelonFooter } from '../form/FooterLink';
import { SubmitButton } from '../form/SubmitButton';
import { AuthContainer } from '../frame/AuthContainer';
import { AuthContainerView } from '../frame/AuthContainerView';
import { ServicesButtonsList } from '../providers/ServicesButtonsList';
import { useMainSiteOnFocus } from '../useMainSiteOnFocus';

export function LoginEmailScreen({ route, navigation }: ScreenProps<'LoginEmailScreen'>) {
  const { loginMode = 'auth', saveTenantedHost } = route.params ?? {};
  const { __ } = useTranslation();
  const dispatch = useDispatch();
  const user = useSelector(selectCurrentUser);
  const [email, setEmail] = useState('');
  const [errorMessage, setErrorMessage] = useState('');
  const isIncomplete = !email && !errorMessage;
  useMainSiteOnFocus({ loginMode, saveTenantedHost });

  function findAccount() {
    if (isIncomplete) return;
    dispatch(
      authenticateServices({
        email,
        loginMode,
        user,
        handleSuccessReply: ({ data }) =>
          navigation.navigate('LoginPasswordScreen', {
            email,
            loginMode,
            authServices: data.attributes.loginMethods,
            type: AuthScreenType.PERSONAL_LOGIN_PASSWORD,
          }),
        handleFailureReply: () => setErrorMessage(__('User not found')),
      }),
    );
  }

  const isLoggingIn = loginMode === 'auth';
  return (
    <AuthContainerView>
      <AuthContainer
        title={__('Log in')}
        subtitle={__('Welcome back to where you belong')}
        loginMode={loginMode}
        showSignup={isLoggingIn}
        showMisc={isLoggingIn}
      >
        <ServicesButtonsList type={AuthScreenType.PERSONAL_LOGIN} loginMode={loginMode} />
        <EmailUsernameField
          formLabel={__('Or, log in with email/username')}
          accessibilityLabel={__('Log in with email or username')}
          errorMessage={errorMessage}
          onChangeText={(text) => {
            setEmail(text);
            setErrorMessage('');
          }}
          onSubmitEditing={findAccount}
        />
        <SubmitButton
          submitButtonTitle={__('Continue')}
          submitButtonDisabled={isIncomplete}
          onSubmitButtonPress={findAccount}
        />
        <SatchelonFooter />
      </AuthContainer>
    </AuthContainerView>
  );
}
