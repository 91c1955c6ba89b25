/*
 * Shows the login screen of one organisation, which arrives as a record in the route's params. The
 * record's login methods decide whether provider buttons, the email and password fields, or both
 * appear. `usePasswordLogin` holds the logic of the form and returns the props for the password
 * field and the submit button. The email stays in this component's state, because the hook and the
 * footer for forgotten passwords both need it.
 */
import { useRef, useState } from 'react';
import { mainSiteId } from '@/core/connection/connectionConfig';
import { AuthScreenType } from '@/core/navigation/authScreens';
import type { ScreenProps } from '@/core/navigation/routes';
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
import { usePasswordLogin } from '../usePasswordLogin';
import { useSelectOrganisationOnFocus } from './useSelectOrganisationOnFocus';

export function SatchelonLoginScreen({ route }: ScreenProps<'SatchelonLoginScreen'>) {
  // The params and the record are both optional. Without a record, the id falls back to the main
  // site, the subtitle is empty and the list of methods is empty.
  const { loginMode = 'auth', tenantData } = route.params ?? {};
  const { __ } = useTranslation();
  const emailField = useRef<TextFieldHandle>(null);
  const [email, setEmail] = useState('');
  const login = usePasswordLogin({
    email,
    emailField,
    tenantId: tenantData?.id ?? mainSiteId,
    loginMode,
  });
  // The names in this list control the two sections below. With `password` and `google`, both
  // sections appear; with `google` alone, the fields are left out; with an empty list, neither
  // section is shown.
  const methods = tenantData?.loginMethods ?? [];
  useSelectOrganisationOnFocus(tenantData);

  return (
    <AuthContainerView>
      <AuthContainer
        title={__('Log in')}
        subtitle={tenantData?.name ?? ''}
        tenantImageUrl={tenantData?.assets?.home_logo}
      >
        {methods.some(({ name }) => name !== 'password') && (
          <ServicesButtonsList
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
              errorMessage={login.emailError}
              onChangeText={(text) => {
                setEmail(text);
                // The error described the previous text, so it must go as soon as the text
                // changes.
                login.clearEmailError();
              }}
              onSubmitEditing={() => login.passwordProps.ref.current?.focus()}
            />
            <View className="h-4" />
            <PasswordField {...login.passwordProps} />
          </>
        )}
        <SubmitButton {...login.submitProps} submitButtonTitle={__('Continue')} />
        <ForgotPasswordFooter loginEmail={email} />
      </AuthContainer>
    </AuthContainerView>
  );
}
