import { useContext } from 'react';
import { Image } from 'react-native';
import { Type } from '@/core/navigation/authScreens';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { UIColor, UISize } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { View } from '@/ui/primitives';
import emailMark from '../../../assets/images/corkel_login.png';
import { OrganisationLink } from './frameParts';
import { LoginMode, LoginModeContext } from './LoginModeContext';
import { MobileLoginContainer } from './MobileLoginContainer';
import type { LoginPageProps, ProviderHandlers } from './loginPageTypes';
import { PageHeading, useWelcomeText } from './PageHeading';
import { lightShadow, outlineOnIOS, ServiceButtons } from './ServiceButtons';

type ServiceLoginViewProps = LoginPageProps &
  ProviderHandlers & { openCorkelLogin: () => void; openTenantScreen: () => void };

/** The first login page on phones. Tablets use `TabletLoginView`. */
export function ServiceLoginView({
  type,
  tenantData,
  setScreen,
  goBack,
  openCorkelLogin,
  openTenantScreen,
  ...handlers
}: ServiceLoginViewProps) {
  const { __ } = useTranslation();
  const isSigningIn = useContext(LoginModeContext) === LoginMode.Auth;
  const welcome = useWelcomeText({ type, tenantData });

  return (
    <MobileLoginContainer
      {...{ type, tenantData, setScreen }}
      close={goBack}
      noScroll
      titleContent={
        <PageHeading
          title={type === Type.SERVICE_LOGIN ? __('Log in') : __('Sign up')}
          detail={isSigningIn ? welcome : undefined}
        />
      }
    >
      <ServiceButtons {...handlers} type={type} tenantData={tenantData} />
      <CorkelLoginButton type={type} action={openCorkelLogin} />
      {!tenantData && type !== Type.SERVICE_SIGNUP && (
        <View className="mt-8">
          <OrganisationLink action={openTenantScreen} />
        </View>
      )}
    </MobileLoginContainer>
  );
}

function CorkelLoginButton({ type, action }: { type: Type; action: () => void }) {
  const { __ } = useTranslation();
  // Leave the placeholder empty, because "email and password" follows separately in bold.
  const noMethod = { method: '' };
  return (
    <PressableOpacity
      accessibilityRole="button"
      testID="email.login.button"
      className="flex-row-natural items-center p-2 ps-4"
      style={[
        { backgroundColor: UIColor.white, borderRadius: UISize.loginBorder },
        lightShadow,
        outlineOnIOS,
      ]}
      onPress={action}
    >
      <Image aria-hidden source={emailMark} style={{ width: 32, height: 32 }} />
      <Text style={{ flex: 1, margin: 8, fontSize: 16, color: UIColor.body }}>
        {type === Type.SERVICE_LOGIN
          ? __('Log in with %{method}', noMethod)
          : __('Sign up with %{method}', noMethod)}
        <Text style={{ fontWeight: UISize.fontWeight }}>{__('email and password')}</Text>
      </Text>
      <Icon name="navigate_next" size={24} color={UIColor.caption} className="rtl:-scale-x-100" />
    </PressableOpacity>
  );
}
