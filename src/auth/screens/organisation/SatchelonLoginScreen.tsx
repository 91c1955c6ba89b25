import { useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { mainSiteId } from '@/core/connection/connectionConfig';
import { AuthScreenType } from '@/core/navigation/authScreens';
import type { ScreenProps } from '@/core/navigation/routes';
import { authenticateUser } from '@/core/store/appActions';
import { selectCurrentUser } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/IntlProvider';
import type { TextFieldHandle } from '@/ui/fields/TextField';
import { View } from '@/ui/primitives';
import { EmailUsernameField } from '../form/EmailUsernameField';
import { ForgotPasswordFooter } from '../form/FooterLink';
import { PasswordField } from '../form/PasswordField';
import { SubmitButton } from '../form/SubmitButton';
import { AuthContainer } from '../frame/AuthContainer';
import { AuthContainerView } from '../frame/AuthContainerView';
import { ServicesButtonsList } from '../providers/ServicesButtonsList';
import { explainRefusal } from '../refusals';
import { useBusyOverlay } from '../useBusyOverlay';

/** An organisation's own sign-in, with the ways that it offers. */
export function SatchelonLoginScreen({ route }: ScreenProps<'SatchelonLoginScreen'>) {
  const { loginMode = 'auth', tenantData } = route.params ?? {};
  const { __ } = useTranslation();
  const dispatch = useDispatch();
  const user = useSelector(selectCurrentUser);
  const { busyOverlay, busyCallbacks } = useBusyOverlay();
  const { onSubmitRequest, onFinishRequest } = busyCallbacks;
  const emailField = useRef<TextFieldHandle>(null);
  const passwordField = useRef<TextFieldHandle>(null);
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [errors, setErrors] = useState<ReturnType<typeof explainRefusal>>({});
  const isIncomplete = !email || !password || Boolean(errors.email || errors.password);
  const methods = tenantData?.loginMethods ?? [];

  function logIn() {
    if (isIncomplete) return;
    onSubmitRequest();
    dispatch(
      authenticateUser(
        user,
        tenantData?.id ?? mainSiteId,
        email,
        password,
        loginMode,
        (refusal) => {
          const wrong = explainRefusal(refusal);
          setErrors(wrong);
          (wrong.email ? emailField : passwordField).current?.focus();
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
        title={__('Log in')}
        subtitle={tenantData?.name ?? ''}
        tenantImageUrl={tenantData?.assets?.home_logo}
      >
        {methods.some(({ name }) => name !== 'password') && (
          <ServicesButtonsList
            {...busyCallbacks}
            type={AuthScreenType.PERSONAL_LOGIN}
            loginMode={loginMode}
            tenantData={tenantData}
          />
        )}
        {methods.some(({ name }) => name === 'password') && (
          <>
            <EmailUsernameField
              ref={emailField}
              formLabel={__('Email/username')}
              accessibilityLabel={__('Email/username')}
              errorMessage={errors.email}
              onChangeText={(text) => {
                setEmail(text);
                setErrors({ ...errors, email: undefined });
              }}
              onSubmitEditing={() => passwordField.current?.focus()}
            />
            <View className="h-4" />
            <PasswordField
              ref={passwordField}
              errorMessage={errors.password}
              onChangeText={(text) => {
                setPassword(text);
                setErrors({ ...errors, password: undefined });
              }}
              onSubmitEditing={logIn}
            />
          </>
        )}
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
