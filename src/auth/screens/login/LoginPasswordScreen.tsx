import { useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { mainSiteId } from '@/core/connection/connectionConfig';
import { AuthScreenType } from '@/core/navigation/authScreens';
import type { ScreenProps } from '@/core/navigation/routes';
import { authenticateUser } from '@/core/store/appActions';
import { selectCurrentUser } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/IntlProvider';
import type { TextFieldHandle } from '@/ui/fields/TextField';
import { ForgotPasswordFooter } from '../form/FooterLink';
import { PasswordField } from '../form/PasswordField';
import { SubmitButton } from '../form/SubmitButton';
import { useCheckIsEmail } from '../form/useCheckIsEmail';
import { AuthContainer } from '../frame/AuthContainer';
import { AuthContainerView } from '../frame/AuthContainerView';
import { ServicesButtonsList } from '../providers/ServicesButtonsList';
import { explainRefusal } from '../refusals';
import { useBusyOverlay } from '../useBusyOverlay';

/** The second step of a login: the password, or another way that this account has. */
export function LoginPasswordScreen({ route }: ScreenProps<'LoginPasswordScreen'>) {
  const { email = '', loginMode = 'auth', authServices } = route.params ?? {};
  const { __ } = useTranslation();
  const dispatch = useDispatch();
  const user = useSelector(selectCurrentUser);
  const isEmail = useCheckIsEmail(email);
  const { busyOverlay, busyCallbacks } = useBusyOverlay();
  const { onSubmitRequest, onFinishRequest } = busyCallbacks;
  const passwordField = useRef<TextFieldHandle>(null);
  const [password, setPassword] = useState('');
  const [errorMessage, setErrorMessage] = useState('');
  const isIncomplete = !password || Boolean(errorMessage);

  function logIn() {
    if (isIncomplete) return;
    onSubmitRequest();
    dispatch(
      authenticateUser(
        user,
        mainSiteId,
        email,
        password,
        loginMode,
        (refusal) => {
          passwordField.current?.focus();
          const wrong = explainRefusal(refusal);
          setErrorMessage(wrong.password ?? wrong.email ?? '');
          onFinishRequest();
        },
        onFinishRequest,
      ),
    );
  }

  return (
    <AuthContainerView>
      {busyOverlay}
      <AuthContainer
        title={isEmail ? __('Log in with email') : __('Log in with username')}
        subtitle={email}
        loginMode={loginMode}
      >
        {authServices && (
          <ServicesButtonsList
            {...busyCallbacks}
            type={AuthScreenType.PERSONAL_LOGIN}
            loginMode={loginMode}
            authServices={authServices}
            authenticateWithGoogleText={__('Continue with Google')}
            authenticateWithMicrosoftText={__('Continue with Microsoft')}
          />
        )}
        <PasswordField
          ref={passwordField}
          errorMessage={errorMessage}
          onChangeText={(text) => {
            setPassword(text);
            setErrorMessage('');
          }}
          onSubmitEditing={logIn}
        />
        <SubmitButton
          submitButtonTitle={__('Continue')}
          submitButtonDisabled={isIncomplete}
          onSubmitButtonPress={logIn}
        />
        <ForgotPasswordFooter loginEmail={email} />
      </AuthContainer>
    </AuthContainerView>
  );
}
