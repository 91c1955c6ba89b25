import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { mainSiteId } from '@/core/connection/connectionConfig';
import { AuthScreenType, Type } from '@/core/navigation/authScreens';
import type { ScreenProps } from '@/core/navigation/routes';
import { Settings } from '@/core/Settings';
import { UIColor } from '@/ui/legacy/styles';
import { SafeAreaView, View } from '@/ui/primitives';
import { OfflineIndicator } from '@/ui/status/OfflineIndicator';
import { SignInProgressOverlay } from '../SignInProgressOverlay';
import { CorkelLoginView } from './CorkelLoginView';
import { ForgotPassword, TabletForgotPassword } from './ForgotPassword';
import { LoginMode, LoginModeContext } from './LoginModeContext';
import { ServiceLoginView } from './ServiceLoginView';
import { TabletLoginView } from './TabletLoginView';
import { useEmailSignIn } from './useEmailSignIn';
import { useEndSessionOnFocus } from './useEndSessionOnFocus';
import { useProviderSignIn } from './useProviderSignIn';
import { useSignInRequestHandlers } from './useSignInRequestHandlers';

/** The older login screen, which is still used to reset passwords. The route's `type` selects one of its pages. */
export function LoginScreen({ route, navigation }: ScreenProps<'LegacyLoginScreen'>) {
  const {
    type = Type.SERVICE_LOGIN,
    tenantData,
    saveTenantedHost = false,
    forgotPasswordEmail,
    loginMode = LoginMode.Auth,
  } = route.params ?? {};
  const tenantId = tenantData?.id ?? mainSiteId;
  const tenantParams = { saveTenantedHost, tenantData };

  const signInHandlers = useSignInRequestHandlers();
  const providers = useProviderSignIn({ ...signInHandlers, type, tenantId, loginMode });
  const { resetPassword, ...emailSignIn } = useEmailSignIn({
    ...signInHandlers,
    tenantId,
    loginMode,
    openFirstPage() {
      Keyboard.dismiss();
      navigation.navigate('LegacyLoginScreen', { ...tenantParams, type: Type.SERVICE_LOGIN });
    },
  });
  useEndSessionOnFocus({
    isSigningIn: loginMode === LoginMode.Auth,
    saveTenantedHost,
    page: route.params,
  });
  useEffect(() => Keyboard.dismiss, []);

  function setScreen() {
    if (!tenantData && type === Type.SERVICE_LOGIN) {
      navigation.setParams({ type: Type.SERVICE_SIGNUP });
    } else if (!tenantData && type === Type.SERVICE_SIGNUP) {
      navigation.navigate('LoginEmailScreen', { loginMode: 'auth', saveTenantedHost: false });
    } else {
      navigation.navigate('LegacyLoginScreen', {
        type: getFooterTarget(type, Boolean(tenantData)),
      });
    }
  }

  const page = {
    type,
    tenantData,
    setScreen,
    goBack() {
      Keyboard.dismiss();
      navigation.goBack();
    },
  };
  const passwordHandlers = {
    ...emailSignIn,
    openForgotPassword(email: string) {
      Keyboard.dismiss();
      navigation.push('LegacyLoginScreen', {
        ...tenantParams,
        loginMode,
        type: Type.FORGOT,
        forgotPasswordEmail: email,
      });
    },
  };
  const openTenantScreen = () =>
    navigation.push('SatchelonDomainScreen', {
      ...tenantParams,
      type: AuthScreenType.SATCHELON_DOMAIN,
    });

  function openCorkelLogin() {
    Keyboard.dismiss();
    const isSignup = type === Type.SERVICE_SIGNUP;
    navigation.push('LegacyLoginScreen', {
      ...tenantParams,
      loginMode,
      type: isSignup ? Type.CORKEL_SIGNUP : Type.CORKEL_LOGIN,
    });
  }

  function renderPage() {
    const isTablet = Settings.isTablet();
    if (type === Type.FORGOT) {
      const Page = isTablet ? TabletForgotPassword : ForgotPassword;
      return (
        <Page {...page} forgotPasswordEmail={forgotPasswordEmail} resetPassword={resetPassword} />
      );
    }
    if (isTablet) {
      return (
        <TabletLoginView
          {...page}
          {...providers}
          {...passwordHandlers}
          openTenantScreen={openTenantScreen}
        />
      );
    }
    if (type === Type.CORKEL_LOGIN || type === Type.CORKEL_SIGNUP) {
      return <CorkelLoginView {...page} {...passwordHandlers} />;
    }
    return (
      <ServiceLoginView
        {...page}
        {...providers}
        openCorkelLogin={openCorkelLogin}
        openTenantScreen={openTenantScreen}
      />
    );
  }

  return (
    <LoginModeContext value={loginMode}>
      <SafeAreaView
        edges={['top']}
        testID="login.screen"
        className="flex-1"
        style={{ backgroundColor: UIColor.white }}
      >
        <View className="flex-1" style={{ backgroundColor: UIColor.e3 }}>
          {renderPage()}
          <SignInProgressOverlay />
        </View>
        <OfflineIndicator />
      </SafeAreaView>
    </LoginModeContext>
  );
}

/**
 * Returns the page that the footer's link opens. `setScreen` handles the main site's `SERVICE_LOGIN` and
 * `SERVICE_SIGNUP` pages itself.
 */
function getFooterTarget(type: Type, hasTenant: boolean): Type {
  if (type === Type.SERVICE_SIGNUP || type === Type.CORKEL_SIGNUP) return Type.SERVICE_LOGIN;
  if (type === Type.FORGOT || type === Type.TENANT_LOOKUP) return Type.SERVICE_SIGNUP;
  return hasTenant ? Type.SERVICE_LOGIN : Type.SERVICE_SIGNUP;
}
