import { mainSiteId } from '@/core/connection/connectionConfig';
import { AuthScreenType } from '@/core/navigation/authScreens';
import type { ScreenProps } from '@/core/navigation/routes';
import { useTranslation } from '@/i18n/IntlProvider';
import { ForgotPasswordFooter } from '../form/FooterLink';
import { PasswordField } from '../form/PasswordField';
import { SubmitButton } from '../form/SubmitButton';
import { useCheckIsEmail } from '../form/useCheckIsEmail';
import { AuthContainer } from '../frame/AuthContainer';
import { AuthContainerView } from '../frame/AuthContainerView';
import { ServicesButtonsList } from '../providers/ServicesButtonsList';
import { usePasswordLogin } from '../usePasswordLogin';

export function LoginPasswordScreen({ route }: ScreenProps<'LoginPasswordScreen'>) {
  const { email = '', loginMode = 'auth', authServices } = route.params ?? {};
  const { __ } = useTranslation();
  const isEmail = useCheckIsEmail(email);
  const { passwordProps, submitProps } = usePasswordLogin({
    email,
    tenantId: mainSiteId,
    loginMode,
  });

  return (
    <AuthContainerView>
      <AuthContainer
        title={isEmail ? __('Log in with email') : __('Log in with username')}
        subtitle={email}
        loginMode={loginMode}
      >
        {authServices && (
          <ServicesButtonsList
            type={AuthScreenType.PERSONAL_LOGIN}
            loginMode={loginMode}
            authServices={authServices}
            authenticateWithGoogleText={__('Continue with Google')}
            authenticateWithMicrosoftText={__('Continue with Microsoft')}
          />
        )}
        <PasswordField {...passwordProps} />
        <SubmitButton {...submitProps} submitButtonTitle={__('Continue')} />
        <ForgotPasswordFooter loginEmail={email} />
      </AuthContainer>
    </AuthContainerView>
  );
}
