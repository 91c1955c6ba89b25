import { Image, type ImageSourcePropType } from 'react-native';
import { useLayout } from '@/core/layout/useLayout';
import { Type } from '@/core/navigation/authScreens';
import { Settings } from '@/core/Settings';
import { useTranslation } from '@/i18n/IntlProvider';
import { getDeviceLocale } from '@/i18n/locales';
import type { TenantRecord } from '@/records/TenantRecord';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { UIColor, UISize } from '@/ui/legacy/styles';
import { View } from '@/ui/primitives';
import appleMark from '../../../assets/images/apple_login_dark.png';
import googleMark from '../../../assets/images/google_login.png';
import microsoftMark from '../../../assets/images/microsoft_login.png';
import skoletubeMark from '../../../assets/images/skoletube_login.png';
import { type LoginProvider, providerTitles } from '../providers';
import { Markdown } from './Markdown';
import type { ProviderHandlers } from './loginPageTypes';
import { getProviderRows } from './getProviderRows';

type ServiceButtonsProps = ProviderHandlers & { type: Type; tenantData?: TenantRecord };

const buttons: Record<
  LoginProvider,
  { source: ImageSourcePropType; handler: keyof ProviderHandlers }
> = {
  apple: { source: appleMark, handler: 'loginWithApple' },
  google: { source: googleMark, handler: 'loginWithGoogle' },
  microsoft: { source: microsoftMark, handler: 'loginWithAzures' },
  skoletube: { source: skoletubeMark, handler: 'loginWithSkoletube' },
};

export function ServiceButtons({ type, tenantData, ...handlers }: ServiceButtonsProps) {
  const { __ } = useTranslation();
  const isTablet = Settings.isTablet();
  const rows = getProviderRows({
    tenantData,
    locale: getDeviceLocale(),
    isIOS: Settings.iOS(),
    isTablet,
  });

  return (
    <View className="gap-3">
      {rows.map((row) => (
        <View
          key={row.join()}
          className={isTablet ? 'flex-row-natural flex-wrap gap-x-4 gap-y-3' : ''}
        >
          {row.map((provider) => {
            const { source, handler } = buttons[provider];
            const { login, signup } = providerTitles[provider];
            return (
              <ServiceButton
                key={provider}
                source={source}
                text={__(type === Type.SERVICE_LOGIN ? login : signup)}
                action={handlers[handler]}
              />
            );
          })}
        </View>
      ))}
    </View>
  );
}

type ServiceButtonProps = { source: ImageSourcePropType; text: string; action: () => void };

export const lightShadow = { boxShadow: '0 1px 1px rgba(0,0,0,0.1)' };
export const outlineOnIOS = Settings.iOS() && { borderWidth: 1, borderColor: 'black' };

function ServiceButton({ source, text, action }: ServiceButtonProps) {
  const { isTablet, screenSize } = useLayout();
  return (
    <PressableOpacity
      accessibilityRole="button"
      className={[
        'flex-row-natural items-center gap-x-2 p-2 ps-4',
        isTablet ? 'flex-grow justify-center min-h-11 pe-6' : 'mb-2 pe-4',
      ]}
      style={[
        { backgroundColor: UIColor.white, borderRadius: isTablet ? 22 : UISize.loginBorder },
        lightShadow,
        outlineOnIOS,
      ]}
      onPress={action}
    >
      <View className="w-8 h-8 items-center justify-center">
        <Image aria-hidden source={source} resizeMode="contain" style={{ width: 18, height: 18 }} />
      </View>
      <Markdown
        style={[
          { color: UIColor.body },
          isTablet
            ? // With the larger text, three buttons fit only into the widest windows.
              { fontSize: screenSize === 'xl' ? 19 : 16 }
            : { fontSize: 16, marginVertical: 8, flex: 1 },
        ]}
      >
        {text}
      </Markdown>
    </PressableOpacity>
  );
}
