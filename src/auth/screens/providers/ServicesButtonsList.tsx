/*
 * Shows a button for each sign-in provider that applies, followed by the organisation's SAML
 * methods. `getSignInProviders` decides which providers appear and in what order. Each provider's
 * name is then the key to its titles, its logos and the function from its hook that starts the
 * sign-in. SAML methods have no such entries: their title, logo and URL come from the
 * organisation's record, and their buttons open `SAMLLoginScreen`.
 */
import { useEffect } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { AuthScreenType } from '@/core/navigation/authScreens';
import { navigate } from '@/core/navigation/service';
import { useLocale, useTranslation } from '@/i18n/IntlProvider';
import { isIOS } from '@/platform/device';
import type { LoginMethod } from '@/records/LoginMethod';
import { ServiceButton, type ServiceButtonProps } from '@/ui/buttons/ServiceButton';
import { View } from '@/ui/primitives';
import { useThemeMatcher } from '@/ui/theme/useTheme';
import appleDark from '../../../../assets/images/apple_login_dark.png';
import appleLight from '../../../../assets/images/apple_login_light.png';
import googleLogo from '../../../../assets/images/google_login.png';
import microsoftLogo from '../../../../assets/images/microsoft_login.png';
import skoletubeLogo from '../../../../assets/images/skoletube_login.png';
import { type LoginProvider, providerTitles } from '../../providers';
import type { ProviderAuthProps } from './ProviderAuthProps';
import { getSamlMethods, getSignInProviders } from './getSignInProviders';
import { useAppleAuth } from './useAppleAuth';
import { useGoogleAuth } from './useGoogleAuth';
import { useMicrosoftAuth } from './useMicrosoftAuth';
import { useSkoletubeAuth } from './useSkoletubeAuth';

type ServicesButtonsListProps = ProviderAuthProps & {
  /** The account's sign-in methods, once the account is known. */
  authServices?: LoginMethod[];
  /**
   * Affects only the wording of the buttons: `PERSONAL_LOGIN` selects the login titles, and any
   * other value the signup titles.
   */
  type: AuthScreenType;
  /**
   * Goes only to the Apple sign-in. It doesn't change the titles, which depend on `type`.
   */
  authType?: 'login' | 'signup';
  authenticateWithGoogleText?: string;
  authenticateWithMicrosoftText?: string;
};

/** If there is a second logo, it is for dark mode. */
const providerLogos: Record<LoginProvider, { logos: ImageSourcePropType[]; logoSize: number }> = {
  apple: { logos: [appleLight, appleDark], logoSize: 23 },
  google: { logos: [googleLogo], logoSize: 20 },
  microsoft: { logos: [microsoftLogo], logoSize: 18 },
  skoletube: { logos: [skoletubeLogo], logoSize: 20 },
};

export function ServicesButtonsList({
  authServices,
  type,
  authType = 'login',
  authenticateWithGoogleText,
  authenticateWithMicrosoftText,
  ...props
}: ServicesButtonsListProps) {
  const { __ } = useTranslation();
  const { standard: language } = useLocale();
  const { matchTheme } = useThemeMatcher();
  // React requires the same hooks at each render, so all four run even if some of the providers
  // get no button.
  const { authenticateWithApple } = useAppleAuth({ ...props, authType });
  const { authenticateWithGoogle, initializeGoogleSDK } = useGoogleAuth(props);
  const { authenticateWithMicrosoft } = useMicrosoftAuth(props);
  const { authenticateWithSkoletube } = useSkoletubeAuth(props);

  // This also signs the user out of Google so that they can choose a different account.
  useEffect(initializeGoogleSDK);

  // `tenantData` stays in `props` instead of being taken out in the parameter list, because the
  // hooks above need it there.
  const { tenantData } = props;
  // The keys must match the provider names that `getSignInProviders` returns, because each button
  // looks up its action by name.
  const actions = {
    apple: authenticateWithApple,
    google: authenticateWithGoogle,
    microsoft: authenticateWithMicrosoft,
    skoletube: authenticateWithSkoletube,
  };
  // Apple and Skoletube have no entry, so they keep their translated titles. The same happens to
  // Google and Microsoft if their text is missing or empty.
  const customTitles: Partial<Record<LoginProvider, string>> = {
    google: authenticateWithGoogleText,
    microsoft: authenticateWithMicrosoftText,
  };

  return (
    <View className="mb-4">
      {getSignInProviders({ tenantData, authServices, language, isIOS }).map((provider) => {
        const { login, signup } = providerTitles[provider];
        const { logos, logoSize } = providerLogos[provider];
        // A single logo serves both themes: for Google, `dark` falls back to `light`, whereas
        // Apple's list supplies two different images.
        const [light, dark = light] = logos;
        return (
          <ProviderButton
            key={provider}
            title={
              customTitles[provider] || __(type === AuthScreenType.PERSONAL_LOGIN ? login : signup)
            }
            logoSource={matchTheme(light, dark)!}
            logoSize={logoSize}
            onPress={actions[provider]}
          />
        );
      })}
      {getSamlMethods(tenantData).map(({ name, displayName = '', logo = '', url = '' }) => (
        <ProviderButton
          key={name}
          title={__('Continue with %{method}', { method: displayName })}
          logoSource={{ uri: logo }}
          logoSize={40}
          onPress={() => navigate('SAMLLoginScreen', { title: displayName, url })}
        />
      ))}
    </View>
  );
}

/**
 * Gives provider and SAML buttons the same look and uses the visible title as the accessibility
 * label. These values come after the spread, so they override props of the same name.
 */
const ProviderButton = (props: ServiceButtonProps) => (
  <ServiceButton {...props} accessibilityLabel={props.title} className="mb-2 py-1" />
);
