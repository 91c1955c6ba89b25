import { Type } from '@/core/navigation/authScreens';
import { useTranslation } from '@/i18n/IntlProvider';
import { Button, CheckBox, TextButton } from '@/ui/legacy/loginControls';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { View } from '@/ui/primitives';
import { FormField } from './FormField';
import type { LoginPageProps, PasswordHandlers, ProviderHandlers } from './loginPageTypes';
import { PageHeading, useWelcomeText } from './PageHeading';
import { lightShadow, ServiceButtons } from './ServiceButtons';
import { TabletLoginContainer } from './TabletLoginContainer';
import { usePasswordForm } from './usePasswordForm';

type TabletLoginViewProps = LoginPageProps &
  ProviderHandlers &
  PasswordHandlers & { openTenantScreen: () => void };

export function TabletLoginView({
  type,
  tenantData,
  setScreen,
  goBack,
  openTenantScreen,
  openForgotPassword,
  loginWithCorkel,
  signupWithCorkel,
  ...providers
}: TabletLoginViewProps) {
  const { __ } = useTranslation();
  const isLogin = type === Type.SERVICE_LOGIN;
  const form = usePasswordForm({ isLogin, loginWithCorkel, signupWithCorkel });
  const title = isLogin ? __('Log in') : __('Sign up');

  return (
    <TabletLoginContainer
      {...{ type, tenantData, setScreen, openTenantScreen }}
      close={goBack}
      titleContent={<PageHeading title={title} detail={useWelcomeText({ type, tenantData })} />}
    >
      <View className="mt-8 self-center" style={{ width: '66%' }}>
        <ServiceButtons {...providers} type={type} tenantData={tenantData} />
        <View className="mt-10 ms-6 mb-4">
          <Text style={{ color: UIColor.subtext, fontSize: 16 }}>
            {isLogin
              ? __('Or log in with email and password')
              : __('Or sign up with email and password')}
          </Text>
        </View>
        <View
          className="p-2 rounded-2.5xl"
          style={[{ backgroundColor: UIColor.white }, lightShadow]}
        >
          <View className="flex-row-natural">
            <View className="flex-1 px-4 pt-2">
              <FormField {...form.usernameProps} />
            </View>
            <View className="flex-1 px-4 pt-2">
              <FormField {...form.passwordProps} />
            </View>
          </View>
          <View className="mt-4 flex-row-natural items-center justify-between">
            {isLogin ? (
              <TextButton
                title={__('Forgot your password?')}
                uppercase
                action={() => openForgotPassword(form.username)}
              />
            ) : (
              <CheckBox style={{ margin: 16 }} />
            )}
            <Button title={title} action={form.submit} />
          </View>
        </View>
      </View>
    </TabletLoginContainer>
  );
}
